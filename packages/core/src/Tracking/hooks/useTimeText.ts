import { useState } from 'react';
import { useSelector } from 'react-redux';

import { useFormatMessage, useIntl } from '../../Language';
import { getTimestampTracking } from '../trackingSelectors';
import { type WithTracking } from '../trackingTypes';

/** The time of the entries as text. For new entries it is "Just now" until the user chooses another time. */
export function useTimeText(): string {
  const formatMessage = useFormatMessage();
  const { formatDate, formatTime } = useIntl();
  const time = useSelector(({ tracking }: WithTracking) => getTimestampTracking(tracking.unsavedTracking)?.getTime());
  const isNew = useSelector(({ tracking }: WithTracking) => !tracking.isEditionMode && !tracking.isFromEmptyState);
  const [begun] = useState({ time, isNew });
  if (begun.isNew && begun.time === time) {
    return formatMessage({ id: 'addtracking.justNow', defaultMessage: 'Just now' });
  }
  return time === undefined
    ? ''
    : `${formatDate(time, { year: 'numeric', month: 'short', day: 'numeric' })}, ${formatTime(time, { timeStyle: 'short' })}`;
}
