import { numberFromText } from '@kelvo/app-config/numbers';
import { medicationAmountFromTrackingValue, type TrackingData, trackingValueFromMedicationAmount } from '@kelvo/database';

import { type FormatMessage, type useIntl } from '../../Language';

type FormatNumber = ReturnType<typeof useIntl>['formatNumber'];

/** A pack of "20.000 I.E." is one of twenty thousand to a German, and "20,000 IU" to an English reader. A first 0 tells of decimals. */
const inThousands = { de: /^\s*[1-9]\d{0,2}(\.\d{3})+(?![\d.,])/, en: /^\s*[1-9]\d{0,2}(,\d{3})+(?![\d.,])/ };

/** What the user typed as an amount in his language, in thousandths as the journal stores it. */
export function trackingValueFromText(text: string, locale: string): number {
  const [thousands] = inThousands[locale.startsWith('de') ? 'de' : 'en'].exec(text) ?? [];
  return trackingValueFromMedicationAmount(numberFromText(thousands?.replaceAll(/[.,]/g, '') ?? text));
}

/** As the user's language writes it, but without marks between thousands: it must mean the same when it is read again. */
export const amountText = ({ value }: TrackingData, formatNumber: FormatNumber): string =>
  formatNumber(medicationAmountFromTrackingValue(value), { useGrouping: false, maximumFractionDigits: 3 });

/** "1,5 Tablette(n)" */
export const amountWithUnitText = (entry: TrackingData, formatNumber: FormatNumber, formatMessage: FormatMessage): string =>
  [amountText(entry, formatNumber), entry.medicationUnit?.getLocalizedName(formatMessage)].filter(Boolean).join(' ');
