import { useFormatMessage } from '../../../Language';
import {
  bottomLabelForChartFromOverviewTrackingType,
  labelFromOverviewTrackingType,
  topLabelForChartFromOverviewTrackingType,
} from '../../model/chartVocabulary';
import { type OverviewTrackingType } from '../../overviewsTypes';

/** The title of a type's chart, and the labels for the ends of its scale. */
export function useChartLabels(type: OverviewTrackingType): { title: string; top: string | undefined; bottom: string | undefined } {
  const formatMessage = useFormatMessage();
  const [title, top, bottom] = [
    labelFromOverviewTrackingType(type),
    topLabelForChartFromOverviewTrackingType(type),
    bottomLabelForChartFromOverviewTrackingType(type),
  ].map((label) => label && formatMessage(label));
  return { title: title ?? '', top, bottom };
}
