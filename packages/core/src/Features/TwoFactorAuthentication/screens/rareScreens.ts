import { lazyScreens } from '../../../SecureStart';

/** Loaded separately from the rest of sign-up and sign-in, because most users never see these screens. */
export const documents = lazyScreens(() => import('../documents'));
export const entryQuestionnaire = lazyScreens(() => import('@kelvo/questionnaire/screens'));
export const healthID = lazyScreens(() => import('../healthID'));
export const lastSteps = lazyScreens(() => import('../lastSteps'));
export const loginOptions = lazyScreens(() => import('../loginOptions/screens/OtherLoginOptionsScreen'));
export const passwordReset = lazyScreens(() => import('../passwordReset'));
export const phoneNumber = lazyScreens(() => import('../phoneNumber'));
export const profile = lazyScreens(() => import('../../../Profile/screens'));
export const relogin = lazyScreens(() => import('../signIn/screens/GesundheitsIDReloginScreen'));
