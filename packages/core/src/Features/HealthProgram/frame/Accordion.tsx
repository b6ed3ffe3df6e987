/*
 * Chooses between two presets of `BaseAccordion`, a small row and a large one, by the value of
 * `config`. Each preset supplies text styles and derives from `status` and `type` whether an arrow
 * is drawn. The caller's props are spread after most defaults, so a caller can replace them.
 */
import { getTheme } from '@kelvo/theme';

import { BaseAccordion, type BaseAccordionProps, CourseTypes } from './BaseAccordion';

const AccordionConfiguration = { course: 'course', courseGroup: 'courseGroup' } as const;

interface AccordionProps extends BaseAccordionProps {
  config: keyof typeof AccordionConfiguration;
}

/** The row of a phase within a week, or of a course within a group. A row with a questionnaire is always expanded. */
function CourseAccordion({ status, type, showArrow, ...rest }: BaseAccordionProps) {
  const { fonts } = getTheme();
  const isQuestionnaire = type === CourseTypes.questionnaire;
  // For a locked article, `isDisabled` is true and the arrow is hidden, unless the caller passes
  // its own values.
  const isFixed = isQuestionnaire || status === 'locked';
  return (
    <BaseAccordion
      size="small"
      titleStyle={{ fontFamily: fonts.regular, fontSize: 14, lineHeight: 20 }}
      subTitleStyle={{ fontFamily: fonts.sourceCodeProSemiBold, letterSpacing: 0.8 }}
      showChildren={isQuestionnaire}
      isDisabled={isFixed}
      {...rest}
      status={status}
      type={type}
      showArrow={showArrow ?? !isFixed}
    />
  );
}

/**
 * The props come last here, so even an explicit `showArrow={undefined}` replaces the computed
 * value. `CourseAccordion` falls back to its default in that case.
 */
function CourseGroupAccordion(props: BaseAccordionProps) {
  const { fonts } = getTheme();
  return (
    <BaseAccordion
      size="large"
      titleStyle={{ fontFamily: fonts.semibold, fontSize: 20 }}
      subTitleStyle={{ fontFamily: fonts.sourceCodeProSemiBold, letterSpacing: 1, textTransform: 'uppercase' }}
      showArrow={props.status !== 'locked' && props.type !== CourseTypes.questionnaire}
      {...props}
    />
  );
}

export const Accordion = ({ config, ...props }: AccordionProps) =>
  config === AccordionConfiguration.course ? <CourseAccordion {...props} /> : <CourseGroupAccordion {...props} />;
