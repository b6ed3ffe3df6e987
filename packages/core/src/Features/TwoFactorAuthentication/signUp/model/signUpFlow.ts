import { TwoFactorAuthenticationScreenNames as Names } from '../../../../Routes';

export type StepName = keyof typeof Names;

/** "loading" until the sensors have answered. */
export type BiometricState = 'loading' | 'available' | 'not available';

/** The facts that decide which sign-up step comes next. Each step passes only those that its own conditions need. */
export interface FlowContext {
  programType?: string;
  biometricState?: BiometricState;
  isHBApp?: boolean;
  isGesundheitsIDEnabled?: boolean;
  isRCTUser?: boolean;
  userInPilotStudy?: boolean;
  userType?: string | null;
}

type Condition = (context: FlowContext) => boolean;

interface FlowEdge {
  target: StepName;
  condition?: Condition;
  /** The step at which an interrupted sign-up continues. Omitted if the step is not saved. */
  checkpoint?: string;
}

interface FlowNode {
  screen: StepName;
  /** The first edge whose condition is true is taken. */
  edges: readonly FlowEdge[];
}

export interface NextScreen {
  screen: StepName;
  checkpoint?: string;
}

const CHECKPOINT = ' Checkpoint';
export const checkpointOf = (screen: string): string => screen + CHECKPOINT;
export const stepOf = (checkpoint: string): string => checkpoint.replace(CHECKPOINT, '');

const hasBiometrics: Condition = ({ biometricState }) => biometricState === 'available';
const mayLinkHealthID: Condition = ({ isGesundheitsIDEnabled, isHBApp }) => isGesundheitsIDEnabled === true && isHBApp !== true;
const isIn =
  (program: string): Condition =>
  ({ programType }) =>
    programType === program;

const edge = (target: StepName, condition?: Condition): FlowEdge => ({ target, condition });
const saved = (target: StepName, condition?: Condition, resumedAt = target): FlowEdge => ({
  target,
  condition,
  checkpoint: checkpointOf(resumedAt),
});

const toBiometrics = saved(Names.BiometricAuth, hasBiometrics);
const toHealthID = saved(Names.GesundheitsIDOnboardingScreen, mayLinkHealthID);
/** Only the reflux edition has no selection. In the main edition, a user who has chosen reflux must be able to choose again. */
const hasOneProgram: Condition = ({ isHBApp }) => isHBApp === true;
const toProgram = [saved(Names.InstructionsOfUse, hasOneProgram), saved(Names.ProgramSelection)];

const SIGNUP_FLOW: readonly FlowNode[] = [
  { screen: Names.Registration, edges: [saved(Names.EmailVerification)] },
  {
    // The recovery code is shown only once. So an interrupted sign-up continues at the optional step after it, if the user has one.
    screen: Names.EmailVerification,
    edges: [
      saved(Names.RecoveryCode, hasBiometrics, Names.BiometricAuth),
      saved(Names.RecoveryCode, mayLinkHealthID, Names.GesundheitsIDOnboardingScreen),
      saved(Names.RecoveryCode),
    ],
  },
  { screen: Names.RecoveryCode, edges: [toBiometrics, toHealthID, ...toProgram] },
  { screen: Names.BiometricAuth, edges: [toHealthID, ...toProgram] },
  { screen: Names.GesundheitsIDOnboardingScreen, edges: toProgram },
  { screen: Names.ProgramSelection, edges: [edge(Names.InstructionsOfUse)] },
  { screen: Names.InstructionsOfUse, edges: [edge(Names.ContradictionCheck, isIn('IBS')), edge(Names.DiseaseSubtypeSelection)] },
  { screen: Names.DiseaseSubtypeSelection, edges: [edge(Names.ContradictionCheck)] },
  { screen: Names.ContradictionCheck, edges: [edge(Names.TechnicalTrackingConsent)] },
  {
    screen: Names.TechnicalTrackingConsent,
    edges: [
      saved(Names.PhoneEntry, ({ isRCTUser, userInPilotStudy }) => isRCTUser === true || userInPilotStudy === true),
      saved(Names.Referral, ({ userType }) => userType === 'diga'),
      saved(Names.OnboardingComplete),
    ],
  },
  { screen: Names.PhoneEntry, edges: [saved(Names.PhoneVerification, undefined, Names.PhoneEntry)] },
  {
    screen: Names.PhoneVerification,
    edges: [saved(Names.StudyConfirmation, ({ isRCTUser }) => isRCTUser === true), edge(Names.OnboardingComplete)],
  },
  { screen: Names.StudyConfirmation, edges: [saved(Names.StudyIntro)] },
  { screen: Names.StudyIntro, edges: [saved(Names.OnboardingQuestionnaire)] },
  { screen: Names.Referral, edges: [saved(Names.DocCheck)] },
  { screen: Names.DocCheck, edges: [saved(Names.OnboardingComplete)] },
];

export const findFlowNode = (screen: string, flow = SIGNUP_FLOW): FlowNode | undefined => flow.find((node) => node.screen === screen);

export function resolveNextScreen(screen: string, context: FlowContext, flow = SIGNUP_FLOW): NextScreen | null {
  const taken = findFlowNode(screen, flow)?.edges.find(({ condition }) => !condition || condition(context));
  return taken ? { screen: taken.target, checkpoint: taken.checkpoint } : null;
}

/** The sign-up steps of a user, in their order. Optional offers, such as the biometric sign-in, are not counted. */
export function stepsOf({ biometricState: _, isGesundheitsIDEnabled: __, ...context }: FlowContext): StepName[] {
  const steps: StepName[] = [];
  for (let next: StepName | undefined = Names.Registration; next && findFlowNode(next); next = resolveNextScreen(next, context)?.screen) {
    steps.push(next);
  }
  return steps;
}
