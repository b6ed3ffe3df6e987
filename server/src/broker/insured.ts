/** The insured people. Every insurer knows all of them. A person's number never changes. */
export const insured = [
  { name: 'Gesa Winter', number: 'G504817262' },
  { name: 'Nils Brandt', number: 'N118203945' },
  { name: 'Dilek Aydın', number: 'D730416588' },
  { name: 'Heinz Kröger', number: 'H262950317' },
] as const;
