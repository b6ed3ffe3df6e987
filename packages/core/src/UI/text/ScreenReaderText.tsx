import { StyleSheet } from 'react-native';

import { Text, type ThemedTextProps } from './Text';

/** A text only for screen readers. With `aria-live`, render it empty at first: they only announce changes of an existing element. */
export const ScreenReaderText = (props: Omit<ThemedTextProps, 'style'>) => <Text {...props} style={styles.heard} />;

const styles = StyleSheet.create({ heard: { position: 'absolute', width: 1, height: 1, overflow: 'hidden' } });
