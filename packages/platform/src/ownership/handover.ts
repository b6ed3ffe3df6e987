const tasks = new Set<{ task: () => Promise<void> }>();

/** Registers what must be on disk before another tab may work with the data. Nothing may be written afterwards. */
export function beforeHandover(task: () => Promise<void>): () => void {
  const entry = { task };
  tasks.add(entry);
  return () => {
    tasks.delete(entry);
  };
}

/** What can't be written is reported by those who write: the other tab does not wait for ever. */
export async function finishWriting(): Promise<void> {
  await Promise.allSettled([...tasks].map(({ task }) => task()));
}
