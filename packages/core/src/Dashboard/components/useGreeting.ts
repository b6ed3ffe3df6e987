import { now } from '@kelvo/platform/clock';

import { useUserMetaData } from '../../Account';
import { useFormatMessage } from '../../Language';
import { useIsSeen } from '../../Notifications';

/** In descending order: the first entry whose `from` has been reached applies. */
const greetings = [
  { from: 23, id: 'dashboard.greetings.hey', defaultMessage: 'Hey,' },
  { from: 18, id: 'dashboard.greetings.goodEvening', defaultMessage: 'Good Evening,' },
  { from: 12, id: 'dashboard.greetings.goodAfternoon', defaultMessage: 'Good Afternoon,' },
  { from: 5, id: 'dashboard.greetings.goodMoring', defaultMessage: 'Good Morning,' },
  { from: 0, id: 'dashboard.greetings.hey', defaultMessage: 'Hey,' },
] as const;

/** The two lines of the greeting, which depends on the hour. */
export function useGreeting(): { hello: string; name: string } {
  const formatMessage = useFormatMessage();
  const nickname = useUserMetaData((user) => user?.nickname);
  useIsSeen(); // re-renders when the user returns, because the app may stay open for days
  const hour = now().getHours();
  const greeting = greetings.find(({ from }) => hour >= from) ?? greetings[0];
  return { hello: formatMessage(greeting), name: `${nickname ?? ''}!` };
}
