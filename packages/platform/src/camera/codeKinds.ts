/** The kinds of bar codes found on packages. */
export type CodeKind = 'code-39' | 'code-93' | 'code-128' | 'ean-13';
