// The grey look of what can't be had yet.
void main() {
    vec4 shown = texture(picture, place) * tint;
    color = vec4(vec3(dot(shown.rgb, vec3(0.299, 0.587, 0.114))), shown.a);
}
