import { useFocusEffect } from '@react-navigation/native';
import { useQuery } from '@tanstack/react-query';
import { useCallback, useEffect, useState } from 'react';

import { useUserMetaData } from '../../Account';
import { FeedbackApi, FeedbackQuery } from '../../Api';
import { useIsSeen } from '../../Notifications';
import { AppRatingModalBody } from './AppRatingModalBody';

/** The user gets a moment to look at the page that he came for. */
const PAUSE_MS = 1000;

/** Asks for a rating when the server says that it is time, and at most once while its page stands. */
export function AppRatingModal() {
  const username = useUserMetaData((user) => user?.username) ?? '';
  const [wasOpened, setWasOpened] = useState(false);
  const [isOpen, setIsOpen] = useState(false);
  const { data, refetch } = useQuery({
    queryKey: [`${FeedbackQuery.feedbackStatus}-${username}`],
    queryFn: async () => (username ? await FeedbackApi.getFeedbackStatus(username) : null),
    enabled: false,
    gcTime: 0, // it would still say so to the next page after the user has answered
  });
  useFocusEffect(
    useCallback(() => {
      if (!wasOpened) {
        void refetch();
      }
    }, [wasOpened, refetch]),
  );

  const isSeen = useIsSeen();
  const isDue = isSeen && !wasOpened && data?.show_rating_modal === true;
  useEffect(() => {
    if (!isDue) {
      return undefined;
    }
    const timer = setTimeout(() => {
      setWasOpened(true);
      setIsOpen(true);
    }, PAUSE_MS);
    return () => clearTimeout(timer);
  }, [isDue]);

  return <AppRatingModalBody isOpen={isOpen} setIsOpen={setIsOpen} />;
}
