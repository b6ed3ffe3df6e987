import { getTagFromKey, type TrackingData, trackingIconFrom } from '@kelvo/database';
import { getTheme } from '@kelvo/theme';

import { useFormatMessage, useIntl } from '../../../Language';
import { amountWithUnitText } from '../../../Tracking';
import { tagOverviewCellBodyLabelForTrackingType } from '../../model/chartVocabulary';
import { getSliderAnswer } from '../../model/sliderAnswer';
import { Chips } from './Chips';
import { EntryRow } from './EntryRow';
import { MealBody } from './MealBody';

/** What an entry tells, in the way of its type. */
export function EntryBody({ entry }: { entry: TrackingData }) {
  const { blue } = getTheme().colors;
  const formatMessage = useFormatMessage();
  const { formatNumber } = useIntl();
  const { trackingType, text, value } = entry;
  const icon = trackingIconFrom(trackingType);
  const tags = <Chips names={entry.tagsArray.map((key) => getTagFromKey(key, trackingType).getLocalizedName(formatMessage))} />;
  switch (trackingType) {
    case 'food':
      return <MealBody meal={entry.mealItems[0]} />;
    case 'medications':
    case 'medications2':
      // The older type has its name in the text.
      return (
        <EntryRow
          icon={icon}
          iconColor={blue}
          text={entry.getMedicationName() ?? text}
          amount={amountWithUnitText(entry, formatNumber, formatMessage)}
        />
      );
    case 'notes':
    case 'additionalSymptoms':
      return <EntryRow icon={icon} text={text} />;
    case 'skin': {
      const label = tagOverviewCellBodyLabelForTrackingType(trackingType);
      return (
        <EntryRow icon={icon} iconColor={blue} text={label && formatMessage(label)}>
          {tags}
        </EntryRow>
      );
    }
    case 'weight':
      return (
        <EntryRow
          icon={icon}
          text={formatMessage({ id: 'overview.dailyOverview.weightView.bodyText' }, { value: formatNumber(value ?? 0) })}
        >
          {tags}
        </EntryRow>
      );
    default: {
      const answer = getSliderAnswer(entry);
      return (
        <EntryRow icon={answer.icon} iconColor={answer.color} text={answer.text && formatMessage(answer.text)}>
          {tags}
        </EntryRow>
      );
    }
  }
}
