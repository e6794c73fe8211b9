// Lit up for a moment: the faces take most of the light's colour, the dark outlines stay and keep the shape.
void main() {
    vec4 shown = texture(picture, place);
    float brightness = dot(shown.rgb, vec3(0.3, 0.59, 0.11)) / max(shown.a, 0.01);
    float light = mix(0.05, 0.7, smoothstep(0.22, 0.5, brightness));
    color = vec4(mix(shown.rgb * tint.a, shown.a * tint.rgb, light), shown.a * tint.a);
}
