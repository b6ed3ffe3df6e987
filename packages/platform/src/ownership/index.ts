import { processOwnership } from './processOwnership';
import { tabOwnership } from './tabOwnership';
import { type Owner, type Ownership } from './types';

export { type Owner, type Ownership } from './types';

/** Node.js has `navigator.locks`, too. But there one process runs many tests, which must not wait for each other like tabs. */
const hasTabs = () => 'document' in globalThis && Boolean(globalThis.navigator.locks);
const kind = () => (hasTabs() ? tabOwnership : processOwnership);

/** Makes this tab the owner of the data: only one tab may work with it. Resolves with null if another tab is the owner. */
export const claimOwnership = (name: string, owner: Owner): Promise<Ownership | null> => kind().claim(name, owner);

/** Makes this tab the owner after the present owner has saved everything. An owner that doesn't answer is replaced all the same. */
export const takeOwnership = (name: string, owner: Owner): Promise<Ownership> => kind().take(name, owner);

/** Whether another tab works with the data. */
export const isOwnedElsewhere = (): Promise<boolean> => kind().isElsewhere();
