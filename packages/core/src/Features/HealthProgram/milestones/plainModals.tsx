import { type RouteProp, useNavigation, useRoute } from '@react-navigation/native';

import { type Drawing } from '../../../Images';
import {
  NewWeekUnlockedModalSvg,
  ProgramCompletionModalSvg,
  ProgressionReminderModalSvg,
  TwelveWeeksOverModalSvg,
  WeekCompletedModalSvg,
} from '../../../Images/ProgramIllustrations';
import { type Milestone, useAcknowledged } from './acknowledge';
import { MilestoneCard } from './MilestoneCard';

type Texts = 'newweekunlocked' | 'progressreminder' | 'weekcompleted' | '12weeksover';

/** A modal that only tells something. Those of which the server doesn't know have no milestone. */
const telling = (texts: Texts, svg: Drawing, milestone?: Milestone) =>
  function MilestoneModal() {
    const navigation = useNavigation();
    const { params } = useRoute<RouteProp<Record<string, { week?: number } | undefined>>>();
    useAcknowledged(milestone);
    return (
      <MilestoneCard
        svg={svg}
        title={`programs.modal.${texts}.title`}
        text={`programs.modal.${texts}.text`}
        week={params?.week}
        button={`programs.modal.${texts}.greenbutton`}
        onPress={() => {
          navigation.goBack();
        }}
      />
    );
  };

export const NewWeekUnlockedModal = telling('newweekunlocked', NewWeekUnlockedModalSvg, 'week_unlocked');
export const ProgressionReminderModal = telling('progressreminder', ProgressionReminderModalSvg, 'progress_reminder');
export const WeekCompletedModal = telling('weekcompleted', WeekCompletedModalSvg);
export const TwelveWeeksOverModal = telling('12weeksover', TwelveWeeksOverModalSvg);
export const ProgramCompletionModal = telling('12weeksover', ProgramCompletionModalSvg, 'program_end_reminder');
