import { type Collection, type ServerContext } from '../context';

/** Older servers stored all sign-ups in one document, and all password resets in another. These are the documents' names. */
const formerNames = { registration: 'registrations', passwordReset: 'passwordResets' };

/** The sign-ups or password resets in progress. Anybody can start them without finishing, so there can be many: each is stored alone. */
export function pendingCollection<T extends { id: string }>(context: ServerContext, kind: keyof typeof formerNames): Collection<T> {
  const all = context.collection<T>(kind);
  const former = context.state<Record<string, T>>(formerNames[kind], () => ({}));
  for (const [id, one] of Object.entries(former)) {
    all.add({ ...one, id });
    delete former[id];
  }
  return all;
}
