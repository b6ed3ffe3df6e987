import { StyleSheet } from 'react-native';

import { Text, type ThemedTextProps } from './Text';

/** What a picture, a colour or a place says, for those who hear the page. With `aria-live`, it is to be there before it has a text. */
export const Heard = (props: Omit<ThemedTextProps, 'style'>) => <Text {...props} style={styles.heard} />;

const styles = StyleSheet.create({ heard: { position: 'absolute', width: 1, height: 1, overflow: 'hidden' } });
