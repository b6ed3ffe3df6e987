/*
 * Lets the user pick one subtype and stores it in the shared metadata when they continue. Until
 * then the choice is local, so going back leaves the metadata as it was. Title and list depend on
 * the program: "IBD" has its own, and any other value gets those for HB.
 */
import { fireEvent } from '@kelvo/analytics';
import { getTheme } from '@kelvo/theme';
import { useState } from 'react';
import { View } from 'react-native';

import { useTwoFactorAuthContext } from '../../../../Account';
import { useFormatMessage } from '../../../../Language';
import { CheckRow } from '../../../../UI/controls';
import { useDiseaseSubtypeSelectionNavigation, useStepCount } from '../../stepNavigation';
import { accessibilityLabels, testIds } from '../../testIds';
import { StepScreen } from '../components/StepScreen';
import { useProgramSelection } from '../hooks/useProgramSelection';

export function DiseaseSubtypeSelectionScreen() {
  const formatMessage = useFormatMessage();
  const { userMetaData, updateUserMetaData } = useTwoFactorAuthContext();
  const { ibdDiseaseSubtypes, hbDiseaseSubtypes } = useProgramSelection();
  const { onNext } = useDiseaseSubtypeSelectionNavigation();
  // The empty string means that nothing is chosen and keeps the button disabled. A subtype already
  // in the metadata is not preselected.
  const [chosen, setChosen] = useState('');
  // The sign-up flow leads "IBS" past this step, so there is no list for it here.
  const isIBD = userMetaData?.programType === 'IBD';
  return (
    <StepScreen
      step={useStepCount('DiseaseSubtypeSelection')}
      subtitle={formatMessage({ id: 'onboarding.2FA.programselection.header.text' })}
      title={formatMessage({ id: isIBD ? 'onboarding.2FA.IBD.subtype.title' : 'onboarding.2FA.HB.subtype.title' })}
      buttonTitle={formatMessage({ id: 'onboarding.2FA.HB.Subtype.greenbutton' })}
      onPress={() => {
        void fireEvent({ name: 'disease_subtype_selected', params: { diseaseSubtype: chosen } });
        // Comes before `onNext`, because the contradiction check builds its questions from this
        // subtype. `chosenDisease` accepts an id only with the program's prefix, such as "IBD:CD"
        // for "IBD".
        updateUserMetaData({ diseaseSubType: chosen });
        onNext();
      }}
      isDisabled={chosen === ''}
      testID={testIds.DiseaseSubtypeSelectionScreen.continueButton}
      accessibilityLabel={accessibilityLabels.DiseaseSubtypeSelectionScreen.continueButton}
    >
      <View role="radiogroup">
        {(isIBD ? ibdDiseaseSubtypes : hbDiseaseSubtypes).map(({ id, title, subtitle }, index) => (
          <View key={id} style={index > 0 && { borderTopWidth: 1, borderTopColor: getTheme().colors.lightGrey }}>
            <CheckRow isRound text={title} note={subtitle} value={chosen === id} onValueChange={() => setChosen(id)} />
          </View>
        ))}
      </View>
    </StepScreen>
  );
}
