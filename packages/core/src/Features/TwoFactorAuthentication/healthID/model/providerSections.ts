import { type IdentityProvider } from './broker';

/** Full names only: the regional branches of these insurers don't count as frequent. */
const FREQUENT = new Set(['barmer', 'techniker krankenkasse', 'dkv', 'aok']);

const nameOf = ({ organizationName }: IdentityProvider) => organizationName.toLowerCase();

/** The insurers that match the search, and always the selected one. */
export function providerSections(providers: readonly IdentityProvider[], search: string, selected?: IdentityProvider) {
  const found = providers.filter((provider) => provider === selected || nameOf(provider).includes(search.toLowerCase()));
  return { frequent: found.filter((provider) => FREQUENT.has(nameOf(provider))), all: found };
}

export const capitalised = (name: string): string => name.replaceAll(/(^|\s)\p{L}/gu, (start) => start.toUpperCase());
