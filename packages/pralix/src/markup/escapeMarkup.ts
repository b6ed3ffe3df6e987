/** Markup starts with "[" or "*". `escapeMarkup` replaces them with characters that never occur in a text. */
const standIns = { '[': '\uFDD0', '*': '\uFDD1' };

/** Escapes a text that the user has typed, so that a text with markup shows it unchanged, including brackets and asterisks. */
export const escapeMarkup = (text: string): string => text.replaceAll('[', standIns['[']).replaceAll('*', standIns['*']);

export const unescapeMarkup = (value: string): string => value.replaceAll(standIns['['], '[').replaceAll(standIns['*'], '*');
