/*
 * Shows a card with an optional picture, title, marked-up text and a column of buttons, centred
 * over a dimmed screen. It keeps no open state of its own: `isOpen` goes straight to `Layer`, and
 * a tap on the backdrop or the back key only calls `onDismiss`, so the parent has to change
 * `isOpen`. The card shrinks to the space it gets and its content scrolls, which keeps the buttons
 * within reach below a long text.
 */
import { getTheme } from '@kelvo/theme';
import { Image, type ImageSource } from 'expo-image';
import { isValidElement, useState, type ReactElement } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import { ArticleButton } from '../buttons';
import { layoutStyles } from '../forms/layoutStyles';
import { ColorText } from '../markup';
import { Text } from '../text';
import { Backdrop } from './Backdrop';
import { Layer } from './Layer';

export interface InformationModalButton {
  text: string;
  /** "filled" (the default), "underlined", or any other value for plain text. */
  style?: string;
  testID?: string;
  /**
   * The modal adds no closing of its own to a press, so the handler has to make the parent change
   * `isOpen`.
   */
  onPress?: () => void;
  accessibilityLabel?: string;
}

export interface InformationModalProps {
  isOpen: boolean;
  /** Makes the title and the border red. For errors and for actions that can't be undone. */
  destructive?: boolean;
  /** Called for a tap outside of the card and for the phone's back key. Without it, only the buttons close the modal. */
  onDismiss?: () => void;
  /** A picture file, or one of our drawings as an element. */
  imageSource?: ImageSource | number | string | ReactElement;
  /**
   * When it is missing or empty, no heading is drawn and `Layer` takes its accessible name from
   * its whole text.
   */
  title?: string;
  /** May hold text markup. */
  body?: string;
  /**
   * Stacked in this order and keyed by index, so two buttons may have the same text.
   */
  buttons?: readonly InformationModalButton[];
}

export function InformationModal({
  isOpen,
  destructive = false,
  onDismiss,
  imageSource,
  title,
  body,
  buttons = [],
}: InformationModalProps) {
  const { colors, fonts } = getTheme();
  // Only the destructive look has a border. Both set just the colour of the shadow, whose size and
  // offset are in `styles.card`.
  const look = destructive
    ? { borderWidth: 1, borderColor: colors.carrotRed, shadowColor: colors.carrotRed }
    : { shadowColor: colors.black };
  const text = { fontFamily: fonts.regular, fontSize: 14, color: colors.dusk2 };
  return (
    <Layer isVisible={isOpen} onBack={onDismiss} label={title || undefined}>
      <View style={styles.screen}>
        <Backdrop color={colors.blackOpacity40} onPress={onDismiss} />
        <View style={[styles.card, { backgroundColor: colors.white }, look]}>
          <ScrollView style={styles.scroll} contentContainerStyle={styles.content}>
            {isValidElement(imageSource)
              ? imageSource
              : imageSource != null && <FullWidthPicture source={imageSource as ImageSource | number | string} />}
            {Boolean(title) && (
              <Text
                type="header4"
                accessibilityRole="header"
                gutterBottom
                style={[styles.centred, { color: destructive ? colors.carrotRed : colors.dusk2 }]}
              >
                {title}
              </Text>
            )}
            {Boolean(body) && (
              <ColorText regularColor={colors.dusk2} regularTextStyle={text} style={layoutStyles.marginB30}>
                {body}
              </ColorText>
            )}
            <View style={styles.buttons}>
              {buttons.map(({ style, ...button }, index) => (
                <ArticleButton key={index} {...button} type={style} color={destructive ? colors.dusk2 : undefined} />
              ))}
            </View>
          </ScrollView>
        </View>
      </View>
    </Layer>
  );
}

/**
 * Fills the width of the card and gets its height from the ratio of the loaded file: 800 by 400
 * gives 2, so the picture is 150 high at a width of 300.
 */
function FullWidthPicture({ source }: { source: ImageSource | number | string }) {
  // Reserves a 16:9 space until the file has loaded and its real size is known.
  const [aspectRatio, setAspectRatio] = useState(16 / 9);
  return (
    <Image
      accessibilityLabel=""
      source={source}
      contentFit="contain"
      onLoad={({ source: { width, height } }) => {
        // A side of 0 would give a ratio of 0, `Infinity` or `NaN`, so the last usable ratio
        // stays.
        if (width && height) {
          setAspectRatio(width / height);
        }
      }}
      style={[styles.picture, { aspectRatio }]}
    />
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, justifyContent: 'center', padding: 16 },
  card: { flexShrink: 1, borderRadius: 16, shadowOffset: { width: 0, height: 4 }, shadowOpacity: 0.25, shadowRadius: 16, elevation: 8 },
  scroll: { borderRadius: 16 },
  content: { padding: 24 },
  centred: { textAlign: 'center' },
  buttons: { gap: 8 },
  picture: { width: '100%', marginBottom: 16 },
});
