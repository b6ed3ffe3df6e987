export * from './markup';
export * from './testIds';
export * from './text';
export * from './icons';
export * from './buttons';
export * from './layouts';
export * from './toasts';
export * from './forms';
