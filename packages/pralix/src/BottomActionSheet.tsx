import { useImperativeHandle, useRef, type Ref } from 'react';

import { BottomSheetAndroid, type SheetHandle, type SheetSettings } from './parts';

export interface BottomActionSheetHandle {
  openSheet(): void;
  closeSheet(): void;
}

export interface BottomActionSheetProps {
  ref?: Ref<BottomActionSheetHandle>;
  options?: string[];
  onPressWithIndex?: (index: number) => void;
  cancelButtonIndex?: number;
  /** Ignored: only a native action sheet could use it. */
  ios?: { destructiveButtonIndex?: number };
  /** Replaces all default settings; they are not merged. */
  android?: SheetSettings;
}

const ANDROID_SHEET_BUTTON_HEIGHT = 75;

const usual: SheetSettings = { closeOnDragDown: true, closeOnPressMask: true, closeOnPressBack: true, closeOnButtonPress: true };
const nothing = () => undefined;

export function BottomActionSheet({
  ref,
  options = [],
  onPressWithIndex = nothing,
  cancelButtonIndex,
  android = usual,
}: BottomActionSheetProps) {
  const sheet = useRef<SheetHandle>(null);
  useImperativeHandle(ref, () => ({ openSheet: () => sheet.current?.open(), closeSheet: () => sheet.current?.close() }), []);
  return (
    <BottomSheetAndroid
      ref={sheet}
      options={options}
      onPressWithIndex={onPressWithIndex}
      cancelButtonIndex={cancelButtonIndex}
      buttonHeight={ANDROID_SHEET_BUTTON_HEIGHT}
      {...android}
    />
  );
}
