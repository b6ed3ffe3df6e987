import { useState } from 'react';
import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';

import { BaseAnimation } from './BaseAnimation';
import { LottieAnimation } from './LottieAnimation';

/** The loading animation without an overlay, for a page or a part of it. Screen readers skip it, so it needs a text beside it. */
export function LoadingAnimation({ style }: { style?: StyleProp<ViewStyle> }) {
  const [animation] = useState(() => BaseAnimation());
  return <LottieAnimation source={animation} style={[styles.picture, style]} />;
}

const styles = StyleSheet.create({ picture: { width: 80, height: 80 } });
