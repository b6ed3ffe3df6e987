import { Touchable, type TouchableProps } from './Touchable';

/** For rows inside scrolling sheets. On phones some sheets take a press for the start of a drag; browsers don't, so here it is a plain one. */
export function BottomSheetTouchable(props: TouchableProps) {
  return <Touchable {...props} />;
}
