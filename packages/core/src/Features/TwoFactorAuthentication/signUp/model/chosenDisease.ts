import { type UserMetaData } from '../../../../Account';

/**
 * The disease as the server names it, once the user has chosen it completely: "IBS", "IBD:CD", "HB:R" … A subtype that an
 * earlier choice left behind doesn't count.
 */
export function chosenDisease({ programType, diseaseSubType }: UserMetaData = {}): string | undefined {
  if (programType === 'IBS') {
    return programType;
  }
  return programType && diseaseSubType?.startsWith(`${programType}:`) ? diseaseSubType : undefined;
}
