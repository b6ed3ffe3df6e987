import { plainStore } from '@kelvo/platform/keyValueStore';
import { getTheme } from '@kelvo/theme';
import { type RouteProp, useNavigation, useRoute } from '@react-navigation/native';

import { Unwell } from '../../../Images/SymptomCheck';
import { useFormatMessage } from '../../../Language';
import { ScreenNames } from '../../../Routes';
import { ArticleButton } from '../../../UI/buttons';
import { ModalCard } from '../../../UI/modals';
import { SYMPTOM_CHECK_OPENED } from '../toolkit/openSymptomCheck';

/** Shown before the symptom check until the user has started one. */
export function SymptomCheckerIntroModal() {
  const formatMessage = useFormatMessage();
  const navigation = useNavigation();
  const { params } = useRoute<RouteProp<Record<string, { programId?: number } | undefined>>>();
  const { carrotRed } = getTheme().colors;
  const begin = () => {
    if (!navigation.isFocused()) {
      return; // ignores a second tap while the card fades out
    }
    // If the storage is full, this is not saved and the card appears again next time.
    plainStore.set(SYMPTOM_CHECK_OPENED, '1').catch(() => undefined);
    navigation.goBack();
    if (params?.programId) {
      navigation.navigate(ScreenNames.SymptomChecker, { programId: params.programId });
    }
  };
  return (
    <ModalCard
      isTall
      accent={carrotRed}
      svg={Unwell}
      title={formatMessage({ id: 'articles.program.toolKit.symptomsModal.title' })}
      text={formatMessage({ id: 'articles.program.toolKit.symptomsModal.description' })}
    >
      <ArticleButton
        testID="symptom_check_begin"
        color={carrotRed}
        text={formatMessage({ id: 'articles.program.toolKit.symptomsModal.actionButton' })}
        onPress={begin}
      />
      <ArticleButton
        testID="symptom_check_later"
        type="flat"
        color={carrotRed}
        text={formatMessage({ id: 'articles.program.toolKit.symptomsModal.cancelButton' })}
        onPress={() => navigation.goBack()}
      />
    </ModalCard>
  );
}
