import { useCallback, useState } from 'react';

import { type CategoryWithChildren } from './useCategories';

/** Tells which subcategories are still loading. Until all are loaded, each one without recipes shows a placeholder. */
export function useSubcategoryLoadingStatus(category?: CategoryWithChildren) {
  const [loaded, setLoaded] = useState<{ category?: CategoryWithChildren; ids: readonly number[] }>({ ids: [] });
  const ids = loaded.category === category ? loaded.ids : [];
  const subcategoryLoadingStates: Record<number, boolean> = Object.fromEntries(
    (category?.children ?? []).map(({ id }) => [id, !ids.includes(id)]),
  );
  const handleSubcategoryLoaded = useCallback(
    (id: number) => {
      setLoaded((known) => ({ category, ids: known.category === category ? [...known.ids, id] : [id] }));
    },
    [category],
  );
  return { subcategoryLoadingStates, handleSubcategoryLoaded };
}
