import { processOwnership } from './processOwnership';
import { tabOwnership } from './tabOwnership';
import { type Owner, type Ownership } from './types';

export { type Owner, type Ownership } from './types';

/** Node.js has locks too, but one process runs many tests, and none of them is a tab that shall wait for another. */
const hasTabs = () => 'document' in globalThis && Boolean(globalThis.navigator.locks);
const kind = () => (hasTabs() ? tabOwnership : processOwnership);

/** Only one tab works with the data. Resolves with null if another one does. */
export const claimOwnership = (name: string, owner: Owner): Promise<Ownership | null> => kind().claim(name, owner);

/** Lets the present owner save everything, then takes his place; a tab that does not answer loses it all the same. */
export const takeOwnership = (name: string, owner: Owner): Promise<Ownership> => kind().take(name, owner);

/** Whether another tab works with the data. */
export const isOwnedElsewhere = (): Promise<boolean> => kind().isElsewhere();
