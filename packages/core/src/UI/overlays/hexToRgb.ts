/** "#01B3A8" → { r: 1, g: 179, b: 168 }. Any other form of colour gives black. */
export function hexToRgb(text: string): { r: number; g: number; b: number } {
  const [, digits] = /^#?([\da-f]{6})$/i.exec(text) ?? [];
  const value = Number.parseInt(digits ?? '0', 16);
  return { r: value >> 16, g: (value >> 8) & 0xff, b: value & 0xff };
}
