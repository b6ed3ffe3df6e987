import { useLayoutEffect, useRef } from 'react';
import { type ScrollView, useWindowDimensions } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';

import { TrackingIconForPicker } from '../../Images/Tracking';
import { useFormatMessage } from '../../Language';
import { Button } from '../../UI/buttons';
import { SidewaysScrollView } from '../../UI/lists';
import { labelFromOverviewTrackingType } from '../model/chartVocabulary';
import { iconOverviewPickerActiveFromOverviewTrackingType, iconOverviewPickerInactiveFromOverviewTrackingType } from '../model/pickerTypes';
import {
  hideDetailViewActionCreator,
  isDetailViewVisible,
  updateSelectedTrackingTypeActionCreator,
  type WithOverviews,
} from '../overviewsSlice';
import { type OverviewTrackingType, type PeriodOverview } from '../overviewsTypes';

interface TrackingTypePickerProps {
  pickerDataSource: readonly OverviewTrackingType[];
  overviewType: PeriodOverview;
  selectedTrackingType: OverviewTrackingType | undefined;
}

/** Selects the type that the chart above shows. */
export function TrackingTypePicker({ pickerDataSource, overviewType, selectedTrackingType }: TrackingTypePickerProps) {
  const dispatch = useDispatch();
  const formatMessage = useFormatMessage();
  const { width } = useWindowDimensions();
  const row = useRef<ScrollView>(null);
  const isDetailOpen = useSelector(({ overviews }: WithOverviews) => isDetailViewVisible(overviews.detailViewDayIndex));

  const size = 0.16 * width;
  // Types without an icon, such as heartburn, are shown only together with another one.
  const types = pickerDataSource.filter((type) => iconOverviewPickerActiveFromOverviewTrackingType(type));
  const centre = (type: OverviewTrackingType | undefined, animated: boolean) => {
    const place = types.findIndex((other) => other === type);
    row.current?.scrollTo({ x: Math.max(0, (place + 0.5) * size - width / 2), animated });
  };
  useLayoutEffect(() => {
    centre(selectedTrackingType, false);
    // Only on mount: after that, the user scrolls.
    // eslint-disable-next-line react/exhaustive-deps
  }, []);

  return (
    <SidewaysScrollView ref={row}>
      {types.map((type) => {
        const isSelected = type === selectedTrackingType;
        const iconOf = isSelected ? iconOverviewPickerActiveFromOverviewTrackingType : iconOverviewPickerInactiveFromOverviewTrackingType;
        const icon = iconOf(type);
        const label = labelFromOverviewTrackingType(type) ?? ({ id: '_common.heartburnandreflux' } as const);
        const state: object = { 'aria-pressed': isSelected };
        return (
          <Button
            {...state}
            key={type}
            accessibilityLabel={formatMessage(label)}
            onPress={() => {
              if (isDetailOpen) {
                dispatch(hideDetailViewActionCreator());
              }
              dispatch(updateSelectedTrackingTypeActionCreator(type, overviewType));
              centre(type, true);
            }}
            style={{ width: size, height: size }}
          >
            {icon && <TrackingIconForPicker aria-hidden name={icon} size={0.8 * size} />}
          </Button>
        );
      })}
    </SidewaysScrollView>
  );
}
