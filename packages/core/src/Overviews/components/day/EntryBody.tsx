/*
 * Chooses how the content of an entry is drawn. EntryBody looks up a component by tracking type
 * and falls back to the one for slider answers, so only other kinds of entries need a place in the
 * table. Meals go to MealBody, while the other bodies fill an EntryRow, some with the entry's tags
 * below the text.
 */
import { getTagFromKey, type TrackingData, trackingIconFrom } from '@kelvo/database';
import { type UnansweredType } from '@kelvo/database/kinds';
import { getTheme } from '@kelvo/theme';
import { type ComponentType } from 'react';

import { useFormatMessage, useIntl } from '../../../Language';
import { amountWithUnitText } from '../../../Tracking';
import { tagOverviewCellBodyLabelForTrackingType } from '../../model/chartVocabulary';
import { getSliderAnswer } from '../../model/sliderAnswer';
import { Chips } from './Chips';
import { EntryRow } from './EntryRow';
import { MealBody } from './MealBody';

/**
 * All bodies take the same props, so EntryBody can render whichever it finds.
 */
type Body = ComponentType<{ entry: TrackingData }>;

const Tags: Body = ({ entry: { tagsArray, trackingType } }) => {
  const formatMessage = useFormatMessage();
  // Entries hold the keys of their tags. A key is looked up together with the tracking type, and
  // the tag then gives its name in the user's language.
  return <Chips names={tagsArray.map((key) => getTagFromKey(key, trackingType).getLocalizedName(formatMessage))} />;
};

const AnswerBody: Body = ({ entry }) => {
  const formatMessage = useFormatMessage();
  // The text can be missing; the row then shows the icon and the tags alone.
  const { icon, color, text } = getSliderAnswer(entry);
  return (
    <EntryRow icon={icon} iconColor={color} text={text && formatMessage(text)}>
      <Tags entry={entry} />
    </EntryRow>
  );
};

/**
 * Shows the first meal of the entry. If the list is empty this is undefined, which MealBody
 * accepts.
 */
const FoodBody: Body = ({ entry: { mealItems } }) => <MealBody meal={mealItems[0]} />;

const MedicationBody: Body = ({ entry }) => {
  const formatMessage = useFormatMessage();
  const { formatNumber } = useIntl();
  return (
    <EntryRow
      icon={trackingIconFrom(entry.trackingType)}
      iconColor={getTheme().colors.blue}
      text={entry.getMedicationName() ?? entry.text} // the older type "medications" stores the name in `text`
      amount={amountWithUnitText(entry, formatNumber, formatMessage)}
    />
  );
};

const TextBody: Body = ({ entry: { trackingType, text } }) => <EntryRow icon={trackingIconFrom(trackingType)} text={text} />;

const TagsBody: Body = ({ entry }) => {
  const formatMessage = useFormatMessage();
  const label = tagOverviewCellBodyLabelForTrackingType(entry.trackingType);
  return (
    <EntryRow icon={trackingIconFrom(entry.trackingType)} iconColor={getTheme().colors.blue} text={label && formatMessage(label)}>
      <Tags entry={entry} />
    </EntryRow>
  );
};

const WeightBody: Body = ({ entry }) => {
  const formatMessage = useFormatMessage();
  const { formatNumber } = useIntl();
  // The message needs a number, so a missing value is written as 0.
  const text = formatMessage({ id: 'overview.dailyOverview.weightView.bodyText' }, { value: formatNumber(entry.value ?? 0) });
  return (
    <EntryRow icon={trackingIconFrom(entry.trackingType)} text={text}>
      <Tags entry={entry} />
    </EntryRow>
  );
};

/**
 * The Record type makes TypeScript demand a body for every UnansweredType, so a type added there
 * can't be forgotten here.
 */
const bodies: Readonly<Record<UnansweredType, Body>> = {
  food: FoodBody,
  medications: MedicationBody,
  medications2: MedicationBody,
  weight: WeightBody,
  skin: TagsBody,
  notes: TextBody,
  additionalSymptoms: TextBody,
};

/** Shows the content of an entry. How depends on its type. */
export function EntryBody({ entry }: { entry: TrackingData }) {
  const { trackingType } = entry;
  // Object.hasOwn ignores inherited keys such as toString, which a plain lookup would find. It
  // doesn't narrow the type of trackingType, hence the cast.
  const Body = Object.hasOwn(bodies, trackingType) ? bodies[trackingType as UnansweredType] : AnswerBody;
  return <Body entry={entry} />;
}
