import { type RouteProp, useNavigation, useRoute } from '@react-navigation/native';

import { type Drawing } from '../../../Images';
import {
  NewWeekUnlockedModalSvg,
  ProgramCompletionModalSvg,
  ProgressionReminderModalSvg,
  TwelveWeeksOverModalSvg,
  WeekCompletedModalSvg,
} from '../../../Images/ProgramIllustrations';
import { type MessageId } from '../../../Language';
import { type Milestone, useAcknowledged } from './acknowledge';
import { MilestoneCard } from './MilestoneCard';

type Texts = Record<'title' | 'text' | 'button', MessageId>;

const programIsOver: Texts = {
  title: 'programs.modal.12weeksover.title',
  text: 'programs.modal.12weeksover.text',
  button: 'programs.modal.12weeksover.greenbutton',
};

/** Creates a modal that only shows a message. `milestone` is omitted for events that the server doesn't know. */
const telling = (texts: Texts, svg: Drawing, milestone?: Milestone) =>
  function MilestoneModal() {
    const navigation = useNavigation();
    const { params } = useRoute<RouteProp<Record<string, { week?: number } | undefined>>>();
    useAcknowledged(milestone);
    return (
      <MilestoneCard
        svg={svg}
        {...texts}
        week={params?.week}
        onPress={() => {
          navigation.goBack();
        }}
      />
    );
  };

export const NewWeekUnlockedModal = telling(
  {
    title: 'programs.modal.newweekunlocked.title',
    text: 'programs.modal.newweekunlocked.text',
    button: 'programs.modal.newweekunlocked.greenbutton',
  },
  NewWeekUnlockedModalSvg,
  'week_unlocked',
);
export const ProgressionReminderModal = telling(
  {
    title: 'programs.modal.progressreminder.title',
    text: 'programs.modal.progressreminder.text',
    button: 'programs.modal.progressreminder.greenbutton',
  },
  ProgressionReminderModalSvg,
  'progress_reminder',
);
export const WeekCompletedModal = telling(
  {
    title: 'programs.modal.weekcompleted.title',
    text: 'programs.modal.weekcompleted.text',
    button: 'programs.modal.weekcompleted.greenbutton',
  },
  WeekCompletedModalSvg,
);
export const TwelveWeeksOverModal = telling(programIsOver, TwelveWeeksOverModalSvg);
export const ProgramCompletionModal = telling(programIsOver, ProgramCompletionModalSvg, 'program_end_reminder');
