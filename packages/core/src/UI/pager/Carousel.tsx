import { type ReactNode } from 'react';
import { Pressable, ScrollView, StyleSheet, type StyleProp, type ViewStyle } from 'react-native';

import { snapping, useSnapping, type SnapProps } from './useSnapping';

export interface CarouselProps extends SnapProps {
  pageWidth: number;
  /** A page must not contain controls, because a tap on it moves the page into the middle. */
  renderPage: (page: number) => ReactNode;
  /** The accessible name of the carousel. `pageLabel` returns the one of a page. */
  label: string;
  pageLabel: (page: number) => string;
  style?: StyleProp<ViewStyle>;
  testID?: string;
}

/** Narrow pages side by side, with the selected one in the middle. */
export function Carousel({ renderPage, label, pageLabel, style, testID, ...snap }: CarouselProps) {
  const { page, frame, width, snapTo, scrollProps, setView } = useSnapping(snap);
  return (
    <ScrollView
      {...scrollProps}
      role="radiogroup"
      aria-label={label}
      testID={testID}
      style={[styles.carousel, style]}
      contentContainerStyle={{ paddingHorizontal: (frame - width) / 2 }}
    >
      {Array.from({ length: snap.count }, (_, index) => (
        <Pressable
          key={index}
          ref={setView(index)}
          role="radio"
          aria-checked={index === page}
          aria-label={pageLabel(index)}
          tabIndex={index === page ? 0 : -1}
          onPress={() => {
            snapTo(index);
          }}
          style={[styles.page, { width }]}
        >
          {renderPage(index)}
        </Pressable>
      ))}
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  carousel: { flexGrow: 0, ...snapping({ scrollSnapType: 'x mandatory', overscrollBehaviorX: 'contain' }) },
  page: snapping({ scrollSnapAlign: 'center' }),
});
