/**
 * Looks up the program for the first disease in a list: ['HB:G', 'IBS'] gives 'HB', and a missing
 * list gives undefined.
 */
export const ProgramTypes = { IBS: 'IBS', IBD: 'IBD', HB: 'HB' } as const;
export type ProgramType = keyof typeof ProgramTypes;

const programs: Record<string, ProgramType> = {
  IBS: 'IBS',
  'IBD:CD': 'IBD',
  'IBD:UC': 'IBD',
  'HB:FD': 'HB',
  'HB:G': 'HB',
  'HB:R': 'HB',
};

/** The first disease decides the program. */
export const getProgramTypeFromDiseases = ({ diseases }: { diseases?: readonly string[] | null }): ProgramType | undefined =>
  programs[diseases?.[0] ?? ''];
