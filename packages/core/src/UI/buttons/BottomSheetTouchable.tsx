import { Touchable, type TouchableProps } from './Touchable';

/** For rows inside scrolling sheets. Native sheets may mistake a press for a drag; browsers don't, so a plain `Touchable` is enough. */
export function BottomSheetTouchable(props: TouchableProps) {
  return <Touchable {...props} />;
}
