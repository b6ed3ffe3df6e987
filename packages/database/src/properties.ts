/** Properties that many schemas share. */
export const emptyText = { type: 'text', default: '' } as const;
export const zero = { type: 'integer', default: 0 } as const;
export const no = { type: 'boolean', default: false } as const;
export const yes = { type: 'boolean', default: true } as const;
