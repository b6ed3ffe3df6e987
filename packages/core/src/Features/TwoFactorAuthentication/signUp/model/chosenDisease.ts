import { type UserMetaData } from '../../../../Account';

/**
 * The server's id of the selected disease, such as "IBS", "IBD:CD" or "HB:R". `undefined` until the selection is complete. A subtype from
 * an earlier selection of another program is ignored.
 */
export function chosenDisease({ programType, diseaseSubType }: UserMetaData = {}): string | undefined {
  if (programType === 'IBS') {
    return programType;
  }
  return programType && diseaseSubType?.startsWith(`${programType}:`) ? diseaseSubType : undefined;
}
