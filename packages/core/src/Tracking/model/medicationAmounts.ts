import { numberFromText } from '@kelvo/app-config/numbers';
import { medicationAmountFromTrackingValue, type TrackingData, trackingValueFromMedicationAmount } from '@kelvo/database';

import { type FormatMessage, type useIntl } from '../../Language';

type FormatNumber = ReturnType<typeof useIntl>['formatNumber'];

/** What the user typed as an amount, in thousandths as the journal stores it. */
export const trackingValueFromText = (text: string): number => trackingValueFromMedicationAmount(numberFromText(text));

/** As the user's language writes it, but without marks between thousands: it must mean the same when it is read again. */
export const amountText = ({ value }: TrackingData, formatNumber: FormatNumber): string =>
  formatNumber(medicationAmountFromTrackingValue(value), { useGrouping: false, maximumFractionDigits: 3 });

/** "1,5 Tablette(n)" */
export const amountWithUnitText = (entry: TrackingData, formatNumber: FormatNumber, formatMessage: FormatMessage): string =>
  [amountText(entry, formatNumber), entry.medicationUnit?.getLocalizedName(formatMessage)].filter(Boolean).join(' ');
