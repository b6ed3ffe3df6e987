import { type ReactNode } from 'react';

import { useUserMetaData } from '../../Account';

/** Passes the user's program type to `children`; "IBS" if it is unknown. */
export const ProgramTypeProvider = ({ children }: { children: (programType: string) => ReactNode }) =>
  children(useUserMetaData((user) => user?.programType) || 'IBS');
