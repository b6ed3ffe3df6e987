import { medicationAmountFromTrackingValue, type TrackingData, trackingValueFromMedicationAmount } from '@kelvo/database';

import { type FormatMessage, type useIntl } from '../../Language';
import { type NumberReading } from '../trackingTypes';

type FormatNumber = ReturnType<typeof useIntl>['formatNumber'];

/** From here on the server stores no value. */
const TOO_MUCH = 1_000_000;

/** Only a unit may follow the number. Any other word might change it: "2 Mio.", "1 halbe". */
const unit =
  /\s*(i\.? ?[eu]|(m|mc|µ)?g|ml|oz|[et]l|tb?sp|pcs?|st(k|ück)?|(tab|tbl|[ck]aps|pill|tropf|drop|beutel|hub|hüb|scoop|softgel)[a-z()]*)\.?$/i;

/** The parts into which a tablet is broken. "5/10" and "875/125" are no fractions, but the strengths of two substances in one. */
const fraction = /^(?:(\d+) )?([1-7]) ?\/ ?([2348])$/;
const fractionSign = /[¼½¾⅓⅔⅛⅜⅝⅞]/;

/** A first 0 tells of decimals, and so does a last mark that differs from those between the thousands. */
const inThousands = /^([1-9]\d{0,2}([ .,])\d{3}(?:\2\d{3})*)(?:(?!\2)[.,](\d*))?$/;

function amountFrom(text: string, locale: string): number {
  const [, whole = 0, parts, partsOfOne] = fraction.exec(text) ?? [];
  if (Number(parts) < Number(partsOfOne)) {
    return Number((Number(whole) + Number(parts) / Number(partsOfOne)).toFixed(3)); // a third, as nearly as it can be stored
  }
  // A pack of "20.000 I.E." is one of twenty thousand to a German, and "20,000 IU" to an English reader. Each reads the other's as 20.
  const hasOwnMark = (locale.startsWith('de') ? /^\d+,\d+$/ : /^\d+\.\d+$/).test(text);
  const [, thousands, , decimals = ''] = (!hasOwnMark && inThousands.exec(text)) || [];
  const plain = thousands ? `${thousands.replaceAll(/\D/g, '')}.${decimals}` : text.replace(',', '.');
  return /^(\d+\.?\d*|\.\d+)$/.test(plain) ? Number(plain) : Number.NaN;
}

/** What the user typed as an amount in his language, in thousandths as the journal stores it. */
export function readAmount(typed: string, locale: string): NumberReading {
  const text = typed
    .replace(fractionSign, (sign) => ` ${sign.normalize('NFKD')}`) // without the blank, "1½" would be "11/2"
    .replace('⁄', '/')
    .replaceAll(/\s+/g, ' ')
    .trim();
  if (text === '') {
    return { value: null };
  }
  const amount = amountFrom(text.replace(unit, ''), locale);
  if (Number.isNaN(amount)) {
    return { value: null, problem: 'addtracking.medications.amount.noNumber' };
  }
  const value = trackingValueFromMedicationAmount(amount);
  const fits = amount < TOO_MUCH && medicationAmountFromTrackingValue(value) === amount;
  return fits ? { value } : { value: null, problem: 'addtracking.medications.amount.outOfRange' };
}

/** As the user's language writes it, but without marks between thousands: it must mean the same when it is read again. */
export const amountText = ({ value }: TrackingData, formatNumber: FormatNumber): string =>
  typeof value === 'number' ? formatNumber(medicationAmountFromTrackingValue(value), { useGrouping: false, maximumFractionDigits: 3 }) : '';

/** "1,5 Tablette(n)", or nothing for a medication of which the amount isn't known. */
export function amountWithUnitText(entry: TrackingData, formatNumber: FormatNumber, formatMessage: FormatMessage): string {
  const amount = amountText(entry, formatNumber);
  return amount && [amount, entry.medicationUnit?.getLocalizedName(formatMessage)].filter(Boolean).join(' ');
}
