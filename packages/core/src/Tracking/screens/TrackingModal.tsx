import { alert } from '@kelvo/platform/alerts';
import { now } from '@kelvo/platform/clock';
import { getTheme } from '@kelvo/theme';
import { useNavigation } from '@react-navigation/native';
import { useCallback, useEffect, useRef, useState } from 'react';
import { StatusBar, StyleSheet, View } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';

import { useUserMetaData } from '../../Account';
import { useFormatMessage } from '../../Language';
import { CustomDateTimePicker, type DateTimePickerHandle } from '../../UI/controls';
import { closesKeyboard, useInsets, useKeyboardHeight } from '../../UI/layouts';
import { Layer } from '../../UI/modals';
import { useToast } from '../../UI/toasts';
import { TrackingFooterComponent } from '../components/footer/TrackingFooterComponent';
import { SavingOverlay } from '../components/SavingOverlay';
import { TrackingModalHeader } from '../components/TrackingModalHeader';
import { useAskBeforeBack } from '../hooks/useAskBeforeBack';
import { useSaveWhenInterrupted } from '../hooks/useSaveWhenInterrupted';
import { useSaveEnd } from '../hooks/useSaveEnd';
import { useShowRefusedNumber } from '../hooks/useShowRefusedNumber';
import { useTimeText } from '../hooks/useTimeText';
import { failedSaveText } from '../model/failedSaveText';
import { saveTrackingDataActionCreator, setIsFromEmptyStateActionCreator, updateTrackingTimestampActionCreator } from '../trackingActions';
import { getTimestampTracking } from '../trackingSelectors';
import { type SaveProblem, type WithTracking } from '../trackingTypes';
import { usePickedPhotoCleanup } from './food/usePickedPhotoCleanup';
import { TrackingCategoriesReorderingScreen } from './TrackingCategoriesReorderingScreen';
import { TrackingEditorSwitch } from './TrackingEditorSwitch';

/** The journal's editor, for new and for stored entries. `initTrackingActionCreator` must be dispatched before the editor opens. */
export function TrackingModal() {
  const { colors } = getTheme();
  const { top } = useInsets();
  const keyboardHeight = useKeyboardHeight();
  const formatMessage = useFormatMessage();
  const toast = useToast();
  const navigation = useNavigation();
  const dispatch = useDispatch();
  const picker = useRef<DateTimePickerHandle>(null);
  const [latestTime, setLatestTime] = useState(now);
  const [isReordering, setReordering] = useState(false);
  const isSaving = useSelector(({ tracking }: WithTracking) => tracking.isSavingTrackingData);
  const selectedCategory = useSelector(({ tracking }: WithTracking) => tracking.selectedCategory);
  const entriesTime = useSelector(({ tracking }: WithTracking) => getTimestampTracking(tracking.unsavedTracking)) ?? undefined;
  const timeText = useTimeText();
  const showRefusedNumber = useShowRefusedNumber();
  const programType = useUserMetaData((user) => user?.programType) || 'IBS';

  const cancel = useCallback(() => {
    navigation.goBack();
  }, [navigation]);
  const chooseTime = useCallback(() => {
    setLatestTime(now());
    picker.current?.show();
  }, []);
  const save = useCallback(() => {
    // The editor still receives touches while it slides away after a save.
    if (navigation.isFocused() && !showRefusedNumber()) {
      dispatch(saveTrackingDataActionCreator());
    }
  }, [dispatch, navigation, showRefusedNumber]);
  const toggleReordering = useCallback(() => {
    setReordering((isShown) => !isShown);
  }, []);

  usePickedPhotoCleanup();
  useAskBeforeBack(cancel);
  useSaveWhenInterrupted();
  const leave = (problem: SaveProblem | null) => {
    if (problem === 'notSaved') {
      alert(formatMessage({ id: 'tracking.save.failed' }), failedSaveText(formatMessage));
      return;
    }
    if (problem === 'photoMissing') {
      toast.warning({
        title: formatMessage({ id: 'tracking.save.photoMissing' }),
        message: formatMessage({ id: 'tracking.save.photoMissing.text' }),
      });
    }
    navigation.goBack();
  };
  useSaveEnd((problem) => {
    if (navigation.isFocused()) {
      leave(problem);
      return;
    }
    // A notice of the health program covers the editor. The editor closes when the user has closed the notice.
    const stop = navigation.addListener('focus', () => {
      stop();
      leave(problem);
    });
  });
  useEffect(
    () => () => {
      dispatch(setIsFromEmptyStateActionCreator(false));
    },
    [dispatch],
  );

  return (
    <View {...closesKeyboard} style={[styles.screen, { backgroundColor: colors.primary, paddingTop: top, paddingBottom: keyboardHeight }]}>
      <StatusBar barStyle="light-content" translucent={false} backgroundColor={colors.primary} />
      <TrackingModalHeader timeButtonText={timeText} onCancelPress={cancel} onTimeButtonPress={chooseTime} onSavePress={save} />
      <View style={[styles.sheet, { backgroundColor: colors.ice }]}>
        <View style={[styles.card, { backgroundColor: colors.white }]}>
          <TrackingEditorSwitch selectedCategory={selectedCategory} />
        </View>
        <TrackingFooterComponent programType={programType} onSavePress={save} onPressReorderingIcon={toggleReordering} />
      </View>
      <Layer
        isVisible={isReordering}
        animationType="slide"
        label={formatMessage({ id: 'addtracking.categories.activateOrDeactivate' })}
        onBack={toggleReordering}
      >
        <TrackingCategoriesReorderingScreen programType={programType} handleTouchCloseButton={toggleReordering} />
      </Layer>
      <CustomDateTimePicker
        ref={picker}
        date={entriesTime} // starts on the entry's own day, so that an older entry stays there when only its time is corrected
        mode="datetime"
        maximumDate={latestTime}
        onDateSelect={(time) => {
          dispatch(updateTrackingTimestampActionCreator(time));
        }}
      />
      <SavingOverlay isVisible={isSaving} />
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1 },
  sheet: { flex: 1, borderTopLeftRadius: 16, borderTopRightRadius: 16 },
  card: { flex: 1, borderRadius: 16, overflow: 'hidden' },
});
