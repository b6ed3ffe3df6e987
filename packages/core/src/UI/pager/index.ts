export { Carousel, type CarouselProps } from './Carousel';
export { Pager, type PagerProps, useHoldPages } from './Pager';
export { TabView, type TabViewProps } from './TabView';
export { type SnapHandle, snapping } from './useSnapping';
