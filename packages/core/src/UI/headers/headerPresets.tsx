import { getTheme } from '@kelvo/theme';
import { StackActions, useNavigation } from '@react-navigation/native';
import { CardStyleInterpolators, type StackHeaderLeftProps, type StackNavigationOptions } from '@react-navigation/stack';
import { Animated, Dimensions, Pressable, StyleSheet, View } from 'react-native';

import { useFormatMessage } from '../../Language';
import { Touchable } from '../buttons/Touchable';
import { Icon } from '../icons';
import { prefersReducedMotion } from '../prefersReducedMotion';
import { testConstants } from '../testIds';
import { BackButton } from './BackButton';

/**
 * Limits each page to the height of the window, so that it scrolls inside. By default, a card grows with its content in browsers.
 * The overflow is "clip", because a "hidden" one can still be scrolled: focusing a field while its page slides in would shift the page.
 */
export const fixedCard = { flex: 1, overflow: 'clip' as 'hidden' } as const; // React Native's types lack "clip"

const plainCard = { ...fixedCard, backgroundColor: getTheme().colors.white, boxShadow: 'none' } as const;
const plainHeader = { boxShadow: 'none', borderBottomWidth: 0 } as const;
const nothing = () => null;

/** Replaces React Navigation's back button, a link whose URL contains the params of the previous page, even the recovery code. */
function BackInHeader({ canGoBack, backImage, onPress, testID, tintColor = '' }: StackHeaderLeftProps) {
  const formatMessage = useFormatMessage();
  return (
    canGoBack && (
      <Touchable
        hitSlop={4}
        testID={testID}
        accessibilityLabel={formatMessage({ id: '_common.goBack' })}
        onPress={onPress}
        style={styles.back}
      >
        {backImage?.({ tintColor })}
      </Touchable>
    )
  );
}
const headerLeft: StackNavigationOptions['headerLeft'] = (props) => <BackInHeader {...props} />;

/** The width for the title, between the back arrow and a possible button on the other side. */
const titleWidth = () => Dimensions.get('window').width - 2 * 56;

/** Shrinks a long title, which small phones would truncate. A letter is about 0.56 times as wide as its font size. */
const titleSize = ({ length }: string) => Math.max(12, Math.min(18, titleWidth() / (0.56 * length)));

/** Replaces React Navigation's title, which is a heading even when it is empty. */
const headerTitle: StackNavigationOptions['headerTitle'] = ({ children, tintColor = getTheme().colors.black, style }) =>
  children ? (
    <Animated.Text
      role="heading"
      aria-level={1}
      numberOfLines={1}
      style={[{ fontFamily: getTheme().fonts.medium, fontSize: titleSize(children), maxWidth: titleWidth(), color: tintColor }, style]}
    >
      {children}
    </Animated.Text>
  ) : null;

const back = {
  headerLeft,
  headerTitle,
  headerBackTestID: 'back',
} as const satisfies StackNavigationOptions;

/** In browsers, React Navigation animates pages only if `animation` is set. With reduced motion there is no animation. */
const moving = (animation: StackNavigationOptions['animation']) => (prefersReducedMotion() ? 'none' : animation);
export const movingCard: StackNavigationOptions = { animation: moving('slide_from_right'), gestureEnabled: true, cardStyle: fixedCard };
export const movingModal: StackNavigationOptions = {
  presentation: 'modal',
  animation: moving('slide_from_bottom'),
  ...(!prefersReducedMotion() && { cardStyleInterpolator: CardStyleInterpolators.forVerticalIOS }), // otherwise the page below would show through
};
export const movingTransparentModal: StackNavigationOptions = {
  presentation: 'transparentModal',
  animation: moving('fade'),
  cardStyle: { ...fixedCard, backgroundColor: 'transparent' }, // overrides a colour that the stack may set for its cards
};

export const DEFAULT_STACK_CONFIG: StackNavigationOptions = { ...movingCard, headerShown: false, cardStyle: plainCard };

export const HIDDEN_NAV_BAR_CONFIG: StackNavigationOptions = {
  headerShown: false,
  gestureEnabled: false,
  title: '',
  headerLeft: nothing,
  headerStyle: { ...plainHeader, height: 0 },
  cardStyle: plainCard,
};

export const BACK_BUTTON_CONFIG: StackNavigationOptions = {
  ...back,
  headerShown: true,
  title: '',
  headerStyle: plainHeader,
  headerBackImage: () => <BackButton />,
  headerLeftContainerStyle: { marginLeft: -12 }, // in line with the text below
};

/** The simple arrow of the recipes. */
export function BackArrow({ iconColor }: { iconColor: string }) {
  return (
    <View style={{ margin: 15 }}>
      <Icon name="chevronLeft" color={iconColor} />
    </View>
  );
}

interface TitledHeader {
  /** Defaults to "White". */
  type?: 'Primary' | 'White';
  title?: string;
  backArrowStyle?: 'default' | 'simpleArrow';
}

export function CUSTOM_TITLE_BACK_BUTTON_CONFIG({ type, title = '', backArrowStyle }: TitledHeader): StackNavigationOptions {
  const { white, primary } = getTheme().colors;
  const [ground, ink] = type === 'Primary' ? [primary, white] : [white, primary];
  const Arrow = backArrowStyle === 'simpleArrow' ? BackArrow : BackButton;
  return {
    ...back,
    headerShown: true,
    title,
    headerTitleAlign: 'center',
    headerTitleStyle: { color: ink },
    headerStyle: { ...plainHeader, backgroundColor: ground },
    headerBackImage: () => <Arrow iconColor={ink} />,
  };
}

/** Closes all pages above the first page of the stack. */
export function CloseButton() {
  const formatMessage = useFormatMessage();
  const navigation = useNavigation();
  const { colors, spacing } = getTheme();
  return (
    <Pressable
      role="button"
      testID={testConstants.general.closeButtonID}
      accessibilityLabel={formatMessage({ id: '_common.close' })}
      hitSlop={20}
      style={{ marginRight: spacing.sm }}
      onPress={() => {
        navigation.dispatch(StackActions.popToTop());
      }}
    >
      <Icon name="close" color={colors.black} />
    </Pressable>
  );
}

const styles = StyleSheet.create({ back: { flexDirection: 'row', alignItems: 'center', paddingHorizontal: 8 } });
