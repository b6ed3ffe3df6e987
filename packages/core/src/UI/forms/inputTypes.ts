export const InputTypes = { email: 'email', password: 'password', other: 'other' } as const;

export type InputType = (typeof InputTypes)[keyof typeof InputTypes];
