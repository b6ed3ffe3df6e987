import { type ReactNode } from 'react';

import { useUserMetaData } from '../../Account';

/** Hands the user's program to what depends on it. */
export const ProgramTypeProvider = ({ children }: { children: (programType: string) => ReactNode }) =>
  children(useUserMetaData((user) => user?.programType) || 'IBS');
