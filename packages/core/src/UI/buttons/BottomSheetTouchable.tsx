import { Touchable, type TouchableProps } from './Touchable';

/** For rows inside scrolling sheets: a press there must not be taken for the start of a drag, and a drag not for a press. */
export function BottomSheetTouchable(props: TouchableProps) {
  return <Touchable {...props} />;
}
