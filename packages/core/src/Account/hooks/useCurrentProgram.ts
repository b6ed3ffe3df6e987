/*
 * Combines the program of the user's first disease with its configured id, which is 0 without a
 * program or a matching entry.
 */
import { useConfig } from '@kelvo/app-config';

import { useUserMetaData } from '../TwoFactorAuthProvider';
import { extractProgramTypeFromDisease } from '../userMetaData';

type Programs = Record<string, { id: number } | undefined>;

/**
 * Shared, so the fallback stays the same object on each render.
 */
const noPrograms: Programs = {};

export function useCurrentProgram(): { programId: number; programType: string | undefined } {
  const programs = useConfig<Programs>('programs', noPrograms);
  const programType = useUserMetaData((user) => extractProgramTypeFromDisease(user?.diseases));
  return { programType, programId: programs[programType ?? '']?.id ?? 0 };
}
