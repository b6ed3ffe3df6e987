/** Characters that no text holds stand for the two with which markup begins. */
const standIns = { '[': '\uFDD0', '*': '\uFDD1' };

/** Prepares what a person typed for a place in a text with markup: it is shown as it is, brackets and asterisks included. */
export const asTyped = (text: string): string => text.replaceAll('[', standIns['[']).replaceAll('*', standIns['*']);

export const shownText = (value: string): string => value.replaceAll(standIns['['], '[').replaceAll(standIns['*'], '*');
