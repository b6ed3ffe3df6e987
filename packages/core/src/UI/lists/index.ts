export { ChangingRows } from './ChangingRows';
export { CHOICE_ROW_HEIGHT, ChoiceRow, type ChoiceRowProps } from './ChoiceRow';
export { LongList } from './LongList';
export { SECTION_HEADER_HEIGHT, SectionHeader } from './SectionHeader';
export { SidewaysScrollView } from './SidewaysScrollView';
