import { getTheme } from '@kelvo/theme';
import { StackActions, useNavigation } from '@react-navigation/native';
import { CardStyleInterpolators, type StackHeaderLeftProps, type StackNavigationOptions } from '@react-navigation/stack';
import { Animated, Dimensions, Pressable, StyleSheet, View } from 'react-native';

import { useFormatMessage } from '../../Language';
import { Touchable } from '../buttons/Touchable';
import { Icon } from '../icons';
import { wantsStillness } from '../wantsStillness';
import { testConstants } from '../testIds';
import { BackButton } from './BackButton';

/**
 * Each page is as high as the app's window and scrolls inside. Left to itself, a card in a browser grows with its content.
 * What is merely hidden can still be scrolled: a field that takes the focus while its page slides in would leave it shifted.
 */
export const fixedCard = { flex: 1, overflow: 'clip' as 'hidden' } as const; // React Native's types lack "clip"

const plainCard = { ...fixedCard, backgroundColor: getTheme().colors.white, boxShadow: 'none' } as const;
const plainHeader = { boxShadow: 'none', borderBottomWidth: 0 } as const;
const nothing = () => null;

/** React Navigation's own is a link whose address holds what the last page was given: the recovery code too. */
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

/** Between the arrow and what may stand on the other side. */
const titleWidth = () => Dimensions.get('window').width - 2 * 56;

/** A long title is smaller, else it would be cut on a small phone. A letter is a little wider than half its height. */
const titleSize = ({ length }: string) => Math.max(12, Math.min(18, titleWidth() / (0.56 * length)));

/** React Navigation's own is a heading also where there is no title. */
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

/** React Navigation leaves pages still in a browser unless told how they move. */
const moving = (animation: StackNavigationOptions['animation']) => (wantsStillness() ? 'none' : animation);
export const movingCard: StackNavigationOptions = { animation: moving('slide_from_right'), gestureEnabled: true, cardStyle: fixedCard };
export const movingModal: StackNavigationOptions = {
  presentation: 'modal',
  animation: moving('slide_from_bottom'),
  ...(!wantsStillness() && { cardStyleInterpolator: CardStyleInterpolators.forVerticalIOS }), // the page below does not shine through
};
export const movingTransparentModal: StackNavigationOptions = {
  presentation: 'transparentModal',
  animation: moving('fade'),
  cardStyle: { ...fixedCard, backgroundColor: 'transparent' }, // a stack may give its cards a colour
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
  /** "White" for anything else. */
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

/** Closes everything that was opened above the stack's first page. */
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
