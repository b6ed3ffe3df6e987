const umlauts: Record<string, string> = { ä: 'Ae', ö: 'Oe', ü: 'Ue' };

/** The name of the picture that stands for a food of the user's own: "LetterA" to "LetterZ", "LetterAe", … or "NoPicture". */
export function customFoodItemImageFromName(name: string): string {
  const letter = name.charAt(0).toLowerCase();
  if (/^[a-z]$/.test(letter)) {
    return `Letter${letter.toUpperCase()}`;
  }
  return umlauts[letter] ? `Letter${umlauts[letter]}` : 'NoPicture';
}
