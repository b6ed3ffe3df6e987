import { useFocusEffect } from '@react-navigation/native';
import { useQuery } from '@tanstack/react-query';
import { useCallback, useEffect, useState } from 'react';

import { useUserMetaData } from '../../Account';
import { FeedbackApi, FeedbackQuery } from '../../Api';
import { useIsSeen } from '../../Notifications';
import { AppRatingModalBody } from './AppRatingModalBody';

/** The user gets a moment to look at the page that they came for. */
const PAUSE_MS = 1000;

/** Asks for a rating when the server says that it is due, and at most once until it is unmounted. */
export function AppRatingModal() {
  const username = useUserMetaData((user) => user?.username) ?? '';
  const [wasOpened, setWasOpened] = useState(false);
  const [isOpen, setIsOpen] = useState(false);
  const { data, refetch } = useQuery({
    queryKey: [`${FeedbackQuery.feedbackStatus}-${username}`],
    queryFn: async () => (username ? await FeedbackApi.getFeedbackStatus(username) : null),
    enabled: false,
    gcTime: 0, // a cached answer would open the modal again after a remount, although the user has answered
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
