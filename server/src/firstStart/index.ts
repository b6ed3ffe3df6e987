import { existsSync, readdirSync, rmSync } from 'node:fs';
import path from 'node:path';

import { type ServerContext } from '../context';
import { photoFolders } from '../createContext';
import { features } from '../features';
import { type Store } from '../state/store';
import { formerState } from './formerState';

/** At a first start, stores the data of an older server or, if there are none, the demo data: all of them or, after an error, nothing. */
export async function prepareData(store: Store, context: ServerContext, dataFolder: string): Promise<void> {
  const former = formerState(dataFolder);
  if (store.isNew) {
    const takeOver = former.found();
    await store.unit(async () => {
      if (takeOver) {
        return takeOver(context);
      }
      for (const feature of features) {
        await feature.seed?.(context);
      }
    });
  }
  former.clear();

  // Deletes photos without an account: the server may have been stopped after it had deleted an account, but not yet its photos.
  const folder = photoFolders(dataFolder);
  const owners = existsSync(folder) ? readdirSync(folder) : [];
  for (const id of owners.filter((id) => !context.accounts.get(id))) {
    rmSync(path.join(folder, id), { recursive: true });
  }
}
