import { fireEvent } from '@kelvo/analytics';
import { getTheme } from '@kelvo/theme';
import { useState } from 'react';
import { LayoutAnimation, ScrollView, StyleSheet, useWindowDimensions, View } from 'react-native';

import { CloseSvg } from '../../../Images/ProgramIllustrations';
import { useFormatMessage } from '../../../Language';
import { Button } from '../../../UI/buttons';
import { useInsets } from '../../../UI/layouts';
import { Backdrop } from '../../../UI/modals';
import { LoadingAnimation } from '../../../UI/overlays';
import { Text } from '../../../UI/text';
import { prefersReducedMotion } from '../../../UI/prefersReducedMotion';
import { ToolKitButton } from './ToolKitButton';
import { type ToolLists, useTools } from './useTools';

export interface ToolkitProps extends ToolLists {
  isLoading: boolean;
  /** The stage of the flare-up, which sets the button's colour. Omitted for users without a flare-up. */
  stage?: string;
}

const stageColors: Record<string, 'destructiveRed' | 'lavender' | undefined> = { flare_up: 'destructiveRed', post_flare_up: 'lavender' };

/** The width that two columns need for the longest word. On the smallest phones, this is more than the panel's share of the screen. */
const TWO_COLUMNS_WIDTH = 260;

function Loading() {
  const formatMessage = useFormatMessage();
  return (
    <View style={styles.loading}>
      <LoadingAnimation style={styles.animation} />
      <Text type="small">{formatMessage({ id: 'programs.toolkit.2.0.loading.text' })}</Text>
    </View>
  );
}

/** Covers the whole screen, but the page around the button stays usable while the toolkit is closed. */
export function Toolkit({ isLoading, stage = '', ...lists }: ToolkitProps) {
  const formatMessage = useFormatMessage();
  const { colors, fonts, spacing } = getTheme();
  const insets = useInsets();
  const [isOpen, setOpen] = useState(false);
  const show = (open: boolean) => {
    if (!prefersReducedMotion()) {
      LayoutAnimation.configureNext(LayoutAnimation.create(300, 'easeInEaseOut', 'opacity'));
    }
    setOpen(open);
  };
  const tools = useTools(lists, () => show(false));
  // A page that is zoomed in has room for one column only.
  const room = useWindowDimensions().width - insets.left - insets.right - 2 * spacing.sm;
  const columns = room < TWO_COLUMNS_WIDTH ? 1 : 2;
  const minWidth = Math.min(room, TWO_COLUMNS_WIDTH);
  const rows = tools.flatMap((_tool, place) => (place % columns === 0 ? [tools.slice(place, place + columns)] : []));
  const stageColor = stageColors[stage];
  const color = stageColor && colors[stageColor];
  const expanded: object = { 'aria-expanded': isOpen };
  return (
    <View style={[styles.area, { top: insets.top, left: insets.left, right: insets.right }]}>
      {isOpen && (
        <View style={[StyleSheet.absoluteFill, { top: -insets.top, opacity: 0.8 }]}>
          <Backdrop color={colors.dusk4} onPress={() => show(false)} />
        </View>
      )}
      <Button
        {...expanded}
        testID="toolkit_button"
        style={[styles.pill, { marginRight: spacing.sm, backgroundColor: colors.white }]}
        onPress={() => {
          show(!isOpen);
          void fireEvent({ name: 'open_toolkit' });
        }}
      >
        {/* Ignores the system's font size, as the title beside it on the home screen does. */}
        <Text maxFontSizeMultiplier={1} style={{ fontFamily: fonts.medium, color: color ?? colors.primary }}>
          {formatMessage({ id: 'articles.program.toolKit' })}
        </Text>
        {isOpen && <CloseSvg aria-hidden width={18} height={18} color={color} />}
      </Button>
      {isOpen && (
        <ScrollView testID="toolkit_panel" style={[styles.panel, { minWidth, marginRight: spacing.sm, backgroundColor: colors.white }]}>
          {isLoading ? (
            <Loading />
          ) : (
            rows.map((row) => (
              <View key={row[0]?.event} style={styles.row}>
                {row.map(({ label, image, event, onPress }) => (
                  <ToolKitButton key={event} testID={event} image={image} text={formatMessage({ id: label })} onPress={onPress} />
                ))}
              </View>
            ))
          )}
        </ScrollView>
      )}
    </View>
  );
}

const shadow = { boxShadow: '0 4px 16px rgba(0, 0, 0, 0.16)' };

const styles = StyleSheet.create({
  area: { position: 'absolute', bottom: 0, alignItems: 'flex-end', pointerEvents: 'box-none' },
  pill: { minHeight: 44, marginTop: 10, paddingHorizontal: 16, borderRadius: 22, flexDirection: 'row', gap: 8, ...shadow },
  panel: { flexGrow: 0, width: '60%', marginVertical: 8, paddingHorizontal: 8, borderRadius: 16, ...shadow },
  row: { flexDirection: 'row', marginVertical: 10 },
  loading: { height: 200, alignItems: 'center', justifyContent: 'center', gap: 8 },
  animation: { width: 60, height: 60 },
});
