import { fireEvent } from '@kelvo/analytics';
import { useNavigation } from '@react-navigation/native';
import { useSelector } from 'react-redux';

import { getProgramType, useCurrentProgram } from '../../../Account';
import { type ToolkitItem } from '../../../Api';
import { type Drawing } from '../../../Images';
import {
  ToolkitCEDStatCheckSvg,
  ToolkitChatSvg,
  ToolkitFoodlistSvg,
  ToolkitGoalSettingSvg,
  ToolkitHealthReportsSvg,
  ToolkitLibrarySvg,
  ToolkitSymptomCheckSvg,
} from '../../../Images/ProgramIllustrations';
import { type MessageId } from '../../../Language';
import { ScreenNames } from '../../../Routes';
import { openSymptomCheck } from './openSymptomCheck';

export interface ToolLists {
  /** Each of these lists adds a button to the toolkit unless it is empty. */
  articleData: readonly ToolkitItem[];
  foodListData: readonly ToolkitItem[];
  questionnaireData: readonly ToolkitItem[];
}

interface Tool {
  label: MessageId;
  image: Drawing;
  event: string;
  isOffered: boolean;
  /** Returns false when there is nothing to open. */
  open: () => unknown;
}

/** The buttons of the toolkit, in display order. */
export function useTools({ articleData, foodListData, questionnaireData }: ToolLists, onOpened: () => void) {
  const navigation = useNavigation();
  const { programId } = useCurrentProgram();
  const programType = useSelector(getProgramType) || 'IBS';

  const openFoodList = () => {
    const articleId = foodListData[0]?.article?.id;
    if (!articleId) {
      return false;
    }
    navigation.navigate(ScreenNames.FoodListGroups, { articleId, programId });
    return true;
  };
  const openReport = () => {
    const slug = questionnaireData[0]?.questionnaire;
    if (slug) {
      navigation.navigate(ScreenNames.Questionnaire, { slug });
    }
  };
  const tools: readonly Tool[] = [
    {
      label: 'programs.toolkit.2.0.disease.monitoring',
      image: ToolkitCEDStatCheckSvg,
      event: 'open_disease_monitoring',
      isOffered: programType === 'IBD',
      open: () => navigation.navigate(ScreenNames.DiseaseMonitoringIntro),
    },
    {
      label: 'programs.toolkit.2.0.symptom.check',
      image: ToolkitSymptomCheckSvg,
      event: 'open_symptom_checker',
      isOffered: programType === 'IBS' || programType === 'HB',
      open: () => void openSymptomCheck(programId, navigation.navigate),
    },
    {
      label: 'programs.toolkit.2.0.chat',
      image: ToolkitChatSvg,
      event: 'open_chat',
      isOffered: true,
      open: () => navigation.navigate(ScreenNames.ChatStack),
    },
    {
      label: 'programs.toolkit.2.0.goal.setting',
      image: ToolkitGoalSettingSvg,
      event: 'open_goals',
      isOffered: true,
      open: () => navigation.navigate(ScreenNames.GoalSettingIntro, { programId }),
    },
    {
      label: 'programs.toolkit.2.0.library',
      image: ToolkitLibrarySvg,
      event: 'open_library',
      isOffered: articleData.length > 0,
      open: () => navigation.navigate(ScreenNames.Resources),
    },
    {
      label: 'programs.toolkit.2.0.food.list',
      image: ToolkitFoodlistSvg,
      event: 'open_food_list',
      isOffered: foodListData.length > 0,
      open: openFoodList,
    },
    {
      label: 'programs.toolkit.2.0.report',
      image: ToolkitHealthReportsSvg,
      event: 'open_questionnaire_result',
      isOffered: questionnaireData.length > 0,
      open: openReport,
    },
  ];
  return tools
    .filter(({ isOffered }) => isOffered)
    .map(({ label, image, event, open }) => ({
      label,
      image,
      event,
      onPress: () => {
        if (open() !== false) {
          onOpened();
          void fireEvent({ name: event });
        }
      },
    }));
}
