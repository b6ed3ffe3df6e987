import { type IdentityProvider } from './broker';

/** Whole names: the regional branches of an insurer are none of them. */
const FREQUENT = new Set(['barmer', 'techniker krankenkasse', 'dkv', 'aok']);

const nameOf = ({ organizationName }: IdentityProvider) => organizationName.toLowerCase();

/** What the search finds, and always the one that is chosen already. */
export function providerSections(providers: readonly IdentityProvider[], search: string, selected?: IdentityProvider) {
  const found = providers.filter((provider) => provider === selected || nameOf(provider).includes(search.toLowerCase()));
  return { frequent: found.filter((provider) => FREQUENT.has(nameOf(provider))), all: found };
}

export const capitalised = (name: string): string => name.replaceAll(/(^|\s)\p{L}/gu, (start) => start.toUpperCase());
