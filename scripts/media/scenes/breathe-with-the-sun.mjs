// A sun over the sea: both rise with the breath.
const wave = (height, size, length, shift) => {
  const points = Array.from({ length: 81 }, (_, i) => `${i * 8} ${(height + size * Math.sin((i * 8) / length + shift)).toFixed(2)}`);
  return `M0 360L${points.join('L')}L640 360Z`;
};
const ease = (x) => (1 - Math.cos(Math.PI * Math.min(1, Math.max(0, x)))) / 2;

/** How full the lungs are (0 to 1). This depends on the pauses with the names "in" and "out". */
function breath(time, pauses) {
  let full = 0;
  for (const { startTime, endTime, name } of pauses) {
    const done = ease((time - startTime) / (endTime - startTime));
    full = name === 'in' ? Math.max(full, done) : name === 'out' ? full * (1 - done) : full;
  }
  return full;
}

export function scene(time, { pauses }) {
  const full = breath(time, pauses);
  return `
<svg viewBox="0 0 640 360" width="640" height="360">
  <defs>
    <linearGradient id="sky" x2="0" y2="1"><stop stop-color="#dff1ee"/><stop offset="1" stop-color="#fbf3de"/></linearGradient>
    <radialGradient id="glow">
      <stop stop-color="#ffd88a"/>
      <stop offset="0.45" stop-color="#ffe3ab" stop-opacity="0.8"/>
      <stop offset="1" stop-color="#ffe3ab" stop-opacity="0"/>
    </radialGradient>
  </defs>
  <rect width="640" height="360" fill="url(#sky)"/>
  <circle cx="320" cy="${165 - 25 * full}" r="${90 + 70 * full}" fill="url(#glow)"/>
  <g fill="#fff" opacity="0.75" transform="translate(${time * 2.5} 0)">
    <path d="M60 82a18 18 0 0 1 32-12 24 24 0 0 1 45 5 15 15 0 0 1 8 29H70a14 14 0 0 1-10-22Z"/>
    <path d="M470 52a14 14 0 0 1 26-9 19 19 0 0 1 36 4 12 12 0 0 1 6 23h-62a11 11 0 0 1-6-18Z"/>
  </g>
  <path d="M0 236q110-62 230-22t410-34v180H0Z" fill="#bfe0d6"/>
  <path d="${wave(262 - 30 * full, 5, 60, time * 0.5)}" fill="#7cc6be"/>
  <path d="${wave(288 - 26 * full, 7, 80, 2 - time * 0.4)}" fill="#489f9d"/>
  <path d="${wave(320 - 20 * full, 8, 105, time * 0.35)}" fill="#1e8080"/>
</svg>`;
}
