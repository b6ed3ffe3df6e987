/** The bar codes that stand on packages. */
export type CodeKind = 'code-39' | 'code-93' | 'code-128' | 'ean-13';
