/*
 * Renders the row on which the program's accordions are built: a pressable head with a status
 * icon, texts and an arrow, and below it the content. It keeps no state, so a press does nothing
 * visible until the parent answers `onToggle` with a new `isOpen`. The content is mounted when the
 * row is open or `showChildren` is set, and a spinner replaces it while `isLoading` is true.
 * Styles from the caller are applied after the built-in ones and therefore win.
 */
import { getTheme } from '@kelvo/theme';
import { type ReactNode } from 'react';
import { type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native';
import Svg, { Path, type SvgProps } from 'react-native-svg';

import { type CourseStatus } from '../../../Articles';
import {
  AvailableSvg,
  CompletedSvg,
  LockedSvg,
  ProgressSvg,
  QuestionnaireIndicatorSvg,
} from '../../../Images/ProgramIllustrations/courseStates';
import { useFormatMessage } from '../../../Language';
import { Button } from '../../../UI/buttons';
import { Icon } from '../../../UI/icons';
import { Text } from '../../../UI/text';
import { Loading } from '../../../UI/loading';

export const CourseTypes = { questionnaire: 'questionnaire', article: 'article' } as const;

export interface BaseAccordionProps {
  title: string;
  subTitle?: string;
  /** The content of the expanded row. Mounted only while it is visible. */
  children?: ReactNode;
  /**
   * When omitted, the row counts as `available`.
   */
  status?: keyof typeof CourseStatus;
  /**
   * A questionnaire has its own icon, which replaces the one for the status.
   */
  type?: keyof typeof CourseTypes;
  /**
   * `small` gives an icon of 16 and a spinner margin of 3. `large`, or no size, gives 24 and 6.
   */
  size?: 'small' | 'large';
  isOpen?: boolean;
  onToggle?: () => void;
  /**
   * Also removes `aria-expanded`, so that a row which can't be toggled is not announced as
   * expandable.
   */
  isDisabled?: boolean;
  showArrow?: boolean;
  /** Draws a line that connects this row to the next one. */
  showLine?: boolean;
  /**
   * Hides the line of `showLine` as well, because the line is drawn inside the icon's column.
   */
  hideIcon?: boolean;
  /** Shows the children even when the row is collapsed. */
  showChildren?: boolean;
  /**
   * Has no visible effect on a collapsed row without `showChildren`.
   */
  isLoading?: boolean;
  titleStyle?: StyleProp<TextStyle>;
  subTitleStyle?: StyleProp<TextStyle>;
  style?: StyleProp<ViewStyle>;
  testID?: string;
  accessibilityLabel?: string;
}

/**
 * Needs an entry for each key of `CourseStatus`, since `icons[status]` is rendered without a
 * fallback.
 */
const icons = { available: AvailableSvg, completed: CompletedSvg, partiallyCompleted: ProgressSvg, locked: LockedSvg };

/**
 * The view box has the same height as the drawing, so one unit of the path is one unit on screen.
 * The path runs down to 98, and a line of height 80 is therefore cut off at its lower edge instead
 * of being squeezed. The round caps add 1 at both ends of a dash: the pattern "4 9" looks like
 * dashes of 6 with gaps of 7.
 */
const Line = ({ height, ...props }: SvgProps) => (
  <Svg aria-hidden width={2} height={height ?? 60} viewBox={`0 0 2 ${height ?? 60}`} fill="none" {...props}>
    <Path
      d="M1 1.5V98"
      stroke={getTheme().colors.teal}
      strokeWidth={2}
      strokeLinecap="round"
      strokeLinejoin="round"
      strokeDasharray="4 9"
    />
  </Svg>
);

/** An expandable row of the program, with an icon for the user's progress. */
export function BaseAccordion(props: BaseAccordionProps) {
  const { title, subTitle, children, status = 'available', type, size, isOpen = false, onToggle, isDisabled = false, style } = props;
  const { colors } = getTheme();
  const formatMessage = useFormatMessage();
  const iconSize = size === 'small' ? 16 : 24;
  const StatusIcon = type === CourseTypes.questionnaire ? QuestionnaireIndicatorSvg : icons[status];
  return (
    <View style={style}>
      <Button
        onPress={onToggle}
        disabled={isDisabled}
        testID={props.testID}
        accessibilityLabel={props.accessibilityLabel}
        aria-expanded={isDisabled ? undefined : isOpen}
        style={styles.head}
      >
        {!props.hideIcon && (
          <View style={styles.icon}>
            {props.showLine && <Line width={3} height={80} style={styles.line} />}
            {/* The extra view places the icon above the line. */}
            <View>
              <StatusIcon width={iconSize} height={iconSize} />
            </View>
          </View>
        )}
        <View style={styles.texts}>
          <Text style={[styles.title, props.titleStyle]}>{title}</Text>
          {Boolean(subTitle) && <Text style={[styles.subTitle, { color: colors.grey }, props.subTitleStyle]}>{subTitle}</Text>}
          {/* Tells screen readers what the icon means. */}
          {status === 'completed' && <View role="img" aria-label={formatMessage({ id: 'articles.quiz.done' })} style={styles.spoken} />}
        </View>
        {props.showArrow && (
          <View style={isOpen && styles.up}>
            <Icon name="chevronDown" color={colors.primary} />
          </View>
        )}
      </Button>
      {(props.showChildren || isOpen) &&
        (props.isLoading ? <Loading size="small" color={colors.sea} style={size === 'small' ? styles.near : styles.far} /> : children)}
    </View>
  );
}

/**
 * `line` and `spoken` are positioned absolutely so that they take no space: the line may be taller
 * than the row, and the spoken status does not move the texts.
 */
const styles = StyleSheet.create({
  head: { flexDirection: 'row', minHeight: 48 },
  icon: { width: 28, alignSelf: 'stretch', alignItems: 'center', justifyContent: 'center' },
  line: { position: 'absolute', top: 0 },
  texts: { flex: 1, paddingHorizontal: 8 },
  title: { fontSize: 20, lineHeight: 34, color: 'black' },
  subTitle: { fontSize: 12, lineHeight: 16 },
  spoken: { position: 'absolute' },
  up: { transform: [{ rotate: '180deg' }] },
  near: { margin: 3 },
  far: { margin: 6 },
});
