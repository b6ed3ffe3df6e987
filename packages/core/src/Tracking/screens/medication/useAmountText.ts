import { medicationAmountFromTrackingValue, type TrackingData } from '@kelvo/database';

import { useFormatMessage, useIntl } from '../../../Language';

/** Writes amounts as the user's language does: "1,5 Tabletten". */
export function useAmountText() {
  const { formatNumber } = useIntl();
  const formatMessage = useFormatMessage();
  const amount = ({ value }: TrackingData) =>
    // Without marks between thousands: what stands in the field must mean the same when it is read again.
    formatNumber(medicationAmountFromTrackingValue(value), { useGrouping: false, maximumFractionDigits: 3 });
  return {
    amount,
    amountWithUnit: (entry: TrackingData) =>
      [amount(entry), entry.medicationUnit?.getLocalizedName(formatMessage)].filter(Boolean).join(' '),
  };
}
