import { type Collection, type ServerContext } from '../context';

/** Until version 2.1.25 all of a kind were one record. */
const formerNames = { registration: 'registrations', passwordReset: 'passwordResets' };

/** What anybody may begin and nobody has to end: there can be very many, so each is stored alone. */
export function begunIn<T extends { id: string }>(context: ServerContext, kind: keyof typeof formerNames): Collection<T> {
  const all = context.collection<T>(kind);
  const former = context.state<Record<string, T>>(formerNames[kind], () => ({}));
  for (const [id, one] of Object.entries(former)) {
    all.add({ ...one, id });
    delete former[id];
  }
  return all;
}
