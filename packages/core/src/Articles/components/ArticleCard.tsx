import { CARD_HORIZONTAL_IMAGE_SIZE } from '@kelvo/app-config/constants';
import { TouchableBreath } from '@kelvo/pralix';
import { getTheme } from '@kelvo/theme';
import { type ImageSource } from 'expo-image';
import { type ReactNode } from 'react';
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';

import { CheckMarkGreenSvg, CheckMarkWhiteSvg, PlayIconSvg, QuestionnareSvg } from '../../Images/ProgramIllustrations/marks';
import { useFormatMessage } from '../../Language';
import { ColorText } from '../../UI/markup';
import { resizedCloudinaryImage, ServerImage } from '../../UI/pictures';
import { Text } from '../../UI/text';
import { type ArticleType, ArticleTypes, getArticleTitleFromType } from '../articleTypes';
import { getDuration } from '../model/duration';
import { type ArticleCardStatus, type Progress } from '../model/progress';

export interface ArticleCardProps {
  id: number;
  /** May contain the app's text markup, for example `[color=#ff0000]red[/color]`. */
  title: string;
  image?: string | number | ImageSource | null;
  type: ArticleType;
  duration?: number | string | null;
  /** Not used by the card itself: callers derive `status` from it. */
  progress?: Progress;
  status?: keyof typeof ArticleCardStatus;
  onPress?: () => void;
  /** Highlights the card until the article is completed. */
  isImportant?: boolean;
  active?: boolean;
  titleSuffix?: string;
  style?: StyleProp<ViewStyle>;
}

function useLabel({ type, duration, titleSuffix }: ArticleCardProps): string {
  const formatMessage = useFormatMessage();
  const minutes = getDuration({ type, duration });
  const length = formatMessage({ id: '_common.minutesAbbreviated', defaultMessage: '{minutes} min.' }, { minutes });
  return [formatMessage(getArticleTitleFromType(type)), titleSuffix, minutes ? `| ${length}` : ''].filter(Boolean).join(' ');
}

function Picture({ image, isDimmed }: { image: ArticleCardProps['image']; isDimmed: boolean }) {
  const source = typeof image === 'string' ? resizedCloudinaryImage({ url: image, width: 100 }) : image;
  return <ServerImage source={source || null} contentFit="cover" style={[styles.square, isDimmed && styles.dimmed]} />;
}

function markOf(type: ArticleType, isCompleted: boolean): ReactNode {
  if (isCompleted) {
    return type === ArticleTypes.questionnaire ? <CheckMarkWhiteSvg /> : <CheckMarkGreenSvg />;
  }
  return type === ArticleTypes.video && <PlayIconSvg width={42} height={42} />;
}

/** The card that represents an article wherever the app offers one. Screen readers use its texts as its name. */
export function ArticleCard(props: ArticleCardProps) {
  const { id, title, image, type, status, onPress, isImportant = false, active = true, style } = props;
  const { colors, fonts } = getTheme();
  const formatMessage = useFormatMessage();
  const label = useLabel(props);
  const isCompleted = status === 'completed';
  const isQuestionnaire = type === ArticleTypes.questionnaire;
  const ink = isQuestionnaire ? colors.white : colors.dusk;
  const dimmed = isCompleted && styles.dimmed;
  const mark = markOf(type, isCompleted);
  const hasPicture = isQuestionnaire || (image !== undefined && image !== null);
  const testID = `article-card-${id}`;
  return (
    <TouchableBreath
      activeOpacity={0.8}
      disabled={!active}
      onPress={onPress}
      testID={isCompleted ? `${testID}-completed` : testID}
      accessibilityState={{ checked: isCompleted }}
      style={[
        styles.card,
        { backgroundColor: isQuestionnaire ? colors.babyBlue : colors.white },
        isImportant && !isCompleted && { borderWidth: 1, borderColor: colors.riskyYellow, boxShadow: `0 0 10px ${colors.riskyYellow}` },
        style,
      ]}
    >
      {hasPicture && (
        <View aria-hidden style={[styles.square, styles.centred]}>
          {isQuestionnaire ? <QuestionnareSvg style={dimmed} /> : <Picture image={image} isDimmed={isCompleted} />}
          {mark ? <View style={[StyleSheet.absoluteFill, styles.centred]}>{mark}</View> : null}
        </View>
      )}
      <View style={[styles.texts, { paddingLeft: isQuestionnaire ? 4 : 12 }]}>
        <Text numberOfLines={1} style={[styles.label, { color: ink, fontFamily: fonts.semibold }, dimmed]}>
          {label}
        </Text>
        <ColorText
          regularTextStyle={[styles.title, { color: ink, fontFamily: fonts.semibold }, dimmed]}
          coloredTextStyle={[styles.title, { color: colors.black, fontFamily: fonts.semibold }]}
        >
          {title}
        </ColorText>
        {/* Browsers don't support checked buttons, so a word tells screen reader users that the article is completed. */}
        {isCompleted && (
          <View role="img" aria-label={formatMessage({ id: 'articles.quiz.done', defaultMessage: 'Done' })} style={styles.spoken} />
        )}
      </View>
    </TouchableBreath>
  );
}

const styles = StyleSheet.create({
  card: {
    flexDirection: 'row',
    minHeight: CARD_HORIZONTAL_IMAGE_SIZE,
    borderRadius: 8,
    overflow: 'hidden',
    boxShadow: '0 4px 16px rgba(0, 0, 0, 0.08)',
  },
  square: { width: CARD_HORIZONTAL_IMAGE_SIZE, minHeight: CARD_HORIZONTAL_IMAGE_SIZE },
  centred: { alignItems: 'center', justifyContent: 'center' },
  texts: { flex: 1, justifyContent: 'center', paddingVertical: 12, paddingRight: 8, gap: 4 },
  label: { fontSize: 12, lineHeight: 16, textTransform: 'uppercase' },
  title: { fontSize: 16, lineHeight: 22 },
  dimmed: { opacity: 0.5 },
  spoken: { position: 'absolute' },
});
