import { medicationAmountFromTrackingValue, type TrackingData, trackingValueFromMedicationAmount } from '@kelvo/database';

import { type FormatMessage, type useIntl } from '../../Language';
import { type NumberReading } from '../trackingTypes';

type FormatNumber = ReturnType<typeof useIntl>['formatNumber'];

/** The server stores only amounts below this one. */
const TOO_MUCH = 1_000_000;

/** The only text allowed after the number. Any other word might change the number, as in "2 Mio." (million) or "1 halbe" (half). */
const unit =
  /\s*(i\.? ?[eu]|(m|mc|µ)?g|ml|oz|[et]l|tb?sp|pcs?|st(k|ück)?|(tab|tbl|[ck]aps|pill|tropf|drop|beutel|hub|hüb|scoop|softgel)[a-z()]*)\.?$/i;

/** Fractions into which a tablet is broken. "5/10" and "875/125" don't match: they are the strengths of two substances in one tablet. */
const fraction = /^(?:(\d+) )?([1-7]) ?\/ ?([2348])$/;
const fractionSign = /[¼½¾⅓⅔⅛⅜⅝⅞]/;

/** A number with thousands separators, and perhaps decimals after another separator. It can't start with 0: "0.125" has decimals. */
const inThousands = /^([1-9]\d{0,2}([ .,])\d{3}(?:\2\d{3})*)(?:(?!\2)[.,](\d*))?$/;

function amountFrom(text: string, locale: string): number {
  const [, whole = 0, parts, partsOfOne] = fraction.exec(text) ?? [];
  if (Number(parts) < Number(partsOfOne)) {
    return Number((Number(whole) + Number(parts) / Number(partsOfOne)).toFixed(3)); // stored in thousandths: a third is 0.333
  }
  // "20.000" means twenty thousand in German but 20 in English; "20,000" the other way round.
  const hasOwnMark = (locale.startsWith('de') ? /^\d+,\d+$/ : /^\d+\.\d+$/).test(text);
  const [, thousands, , decimals = ''] = (!hasOwnMark && inThousands.exec(text)) || [];
  const plain = thousands ? `${thousands.replaceAll(/\D/g, '')}.${decimals}` : text.replace(',', '.');
  return /^(\d+\.?\d*|\.\d+)$/.test(plain) ? Number(plain) : Number.NaN;
}

/** Parses an amount typed in the user's language. `value` is in thousandths, as the journal stores it. */
export function readAmount(typed: string, locale: string): NumberReading {
  const text = typed
    .replace(fractionSign, (sign) => ` ${sign.normalize('NFKD')}`) // without the space, "1½" would become "11/2"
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

/** The amount in the user's number format, but without thousands separators, so that `readAmount` returns the same value for it. */
export const amountText = ({ value }: TrackingData, formatNumber: FormatNumber): string =>
  typeof value === 'number' ? formatNumber(medicationAmountFromTrackingValue(value), { useGrouping: false, maximumFractionDigits: 3 }) : '';

/** For example "1,5 Tablette(n)"; empty when the amount isn't known. */
export function amountWithUnitText(entry: TrackingData, formatNumber: FormatNumber, formatMessage: FormatMessage): string {
  const amount = amountText(entry, formatNumber);
  return amount && [amount, entry.medicationUnit?.getLocalizedName(formatMessage)].filter(Boolean).join(' ');
}
