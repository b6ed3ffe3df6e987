import { useFormatMessage } from '@kelvo/core/Language';
import { TemplateButton } from '@kelvo/core/UI/buttons';
import { SafeAreaViewWithInsets, useBackKey } from '@kelvo/core/UI/layouts';
import { getTheme } from '@kelvo/theme';
import { CommonActions, type NavigationState, type PartialState, StackActions, useNavigation } from '@react-navigation/native';
import { useEffect, useEffectEvent, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { HeaderBackButton } from '../components/HeaderBackButton';
import { QuestionnaireDisclaimerModal } from '../components/QuestionnaireDisclaimerModal';
import { QuestionnaireSectionsList } from '../components/QuestionnaireSectionsList';
import { sendEvent } from '../flow/events';
import { LoadingUI } from '../flow/LoadingUI';
import { useQuestionnaire } from '../flow/QuestionnaireContext';
import { QuestionnaireScreenNames as Names } from '../flow/screenNames';
import { getFirstQuestionOfBlock, getNextQuestionSlug } from '../model/path';
import { latestNote, findQuestion } from '../model/expressions';
import { resumedRoutes } from '../model/resumedRoutes';

export function SectionsOverviewBackButton() {
  const { slug } = useQuestionnaire();
  return <HeaderBackButton onPressed={() => sendEvent('sections-overview-back-press', { questionnaire: slug })} />;
}

/** The overview of all sections, from which the user starts the questionnaire, or continues it after a break. */
export function SectionsOverviewScreen() {
  const formatMessage = useFormatMessage();
  const navigation = useNavigation();
  const { slug, questionnaire, submission, blocks, userGroups, isIncomplete } = useQuestionnaire();
  // Only for a user who returns to the questionnaire. Otherwise the question pages show the notes.
  const [note, setNote] = useState(() => questionnaire && submission && latestNote(questionnaire, submission.answers, userGroups));
  useBackKey(() => {
    sendEvent('sections-overview-back-press', { questionnaire: slug });
    return false;
  });
  const push = (name: string, params: object) => {
    navigation.dispatch(StackActions.push(name, params));
  };
  const goOn = () => {
    if (!questionnaire || !submission || !blocks) {
      return;
    }
    const { next, previous } = getNextQuestionSlug(questionnaire, submission, userGroups);
    if (next === null) {
      push(Names.SectionOutro, { nextQuestionSlug: null, previousQuestionSlug: previous });
      return;
    }
    const block = findQuestion(questionnaire, next)?.block;
    if (!isIncomplete && (block === undefined || next === getFirstQuestionOfBlock(questionnaire, block))) {
      push(Names.SectionIntro, { nextQuestionSlug: next, previousQuestionSlug: previous });
      return;
    }
    const below = navigation.getState()?.routes ?? [];
    const routes = [...below, ...resumedRoutes(questionnaire, blocks, { next, previous })];
    navigation.dispatch(CommonActions.reset({ index: routes.length - 1, routes } as PartialState<NavigationState>));
    sendEvent('sections-overview-next-press', { questionnaire: questionnaire.slug, answersCount: submission.answers.length });
  };
  const openMissing = useEffectEvent(goOn);
  useEffect(() => {
    if (!isIncomplete) {
      return undefined;
    }
    // Deferred, because the navigator is new and ignores actions until its first page is mounted.
    const opening = setTimeout(() => {
      openMissing();
    });
    return () => {
      clearTimeout(opening);
    };
  }, [isIncomplete]);
  if (!questionnaire || !submission || !blocks) {
    return <LoadingUI />;
  }

  const texts =
    submission.answers.length === 0
      ? {
          header: formatMessage({ id: 'questionnaires.v3.section.overview.Header', defaultMessage: 'Questionnaire' }),
          title: formatMessage({ id: 'questionnaires.v3.section.overview.title' }),
          text: formatMessage({ id: 'questionnaires.v3.section.overview.text' }),
          button: formatMessage({ id: 'questionnaires.v3.section.overview.greenbutton' }),
        }
      : {
          header: formatMessage({ id: 'questionnaires.v3.section.overview.reentry.Header' }),
          title: formatMessage({ id: 'questionnaires.v3.section.overview.reentry.title' }),
          text: formatMessage({ id: 'questionnaires.v3.section.overview.reentrytext' }),
          button: formatMessage({ id: 'questionnaires.v3.section.overview.reentry.greenbutton' }),
        };
  return (
    <View style={[styles.page, { backgroundColor: getTheme().colors.white }]}>
      <QuestionnaireSectionsList {...texts} />
      <SafeAreaViewWithInsets edges={['bottom']} style={styles.button}>
        <TemplateButton
          title={texts.button}
          testID="questionnaire-sections-overview-action-button"
          accessibilityLabel="Template button section overview"
          onPress={goOn}
        />
      </SafeAreaViewWithInsets>
      <QuestionnaireDisclaimerModal outcome={note ?? undefined} onDismiss={() => setNote(undefined)} />
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  button: { paddingHorizontal: 24, paddingVertical: 12 },
});
