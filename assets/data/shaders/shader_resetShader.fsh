// The plain look, given back to a sprite that had another one.
void main() {
    color = texture(picture, place) * tint;
}
