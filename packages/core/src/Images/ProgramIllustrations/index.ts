export * from './cheering';
export * from './courseStates';
export { FlareUpHeaderSvg } from './FlareUpHeaderSvg';
export * from './marks';
export * from './onTheWay';
export { ProgramPersonalisedModalSvg } from './programPersonalised';
export { T0QuestionnaireUnlockedModalSvg } from './questionnaireUnlocked';
export * from './resting';
export * from './toolkit';
