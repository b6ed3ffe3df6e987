export { AccordionRow, type AccordionItem, type AccordionRowHandle } from './AccordionRow';
export { BottomSheetAndroid, type SheetHandle, type SheetSettings } from './BottomSheetAndroid';
export { CoverImage, type CoverImageProps } from './CoverImage';
