// Lit up for a moment: most of the picture takes the colour of the light, and its shades still show.
void main() {
    const float light = 0.65;
    vec4 shown = texture(picture, place);
    color = vec4(mix(shown.rgb * tint.a, shown.a * tint.rgb, light), shown.a * tint.a);
}
