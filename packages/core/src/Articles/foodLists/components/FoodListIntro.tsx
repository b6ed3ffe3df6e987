import { localDatabase } from '@kelvo/database';
import { useState } from 'react';

import { useDatabaseWrite } from '../../../UI/saving';
import { FoodListIntroModal } from './FoodListIntroModal';

const SEEN_FROM = 0.25;
const SEEN = 0.5;

/** Opens on the first visit to a food list. The `progress` of the list's article records that it was seen, on this device only. */
export function FoodListIntro({ articleId }: { articleId: number }) {
  const write = useDatabaseWrite();
  const [isOpen, setOpen] = useState(
    () => articleId !== 0 && (localDatabase.objectForPrimaryKey('Article', articleId)?.progress ?? 0) < SEEN_FROM,
  );
  const close = () => {
    setOpen(false);
    if (articleId !== -1) {
      write(() => localDatabase.create('Article', { id: articleId, progress: SEEN }, 'all'));
    }
  };
  return <FoodListIntroModal isOpen={isOpen} onClose={close} />;
}
