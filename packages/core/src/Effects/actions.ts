// Reducers are plain chains of `match`. A library that drafts or freezes the state would also freeze what the store shares with the
// records being edited, would copy downloads of thousands of foods, and doesn't know the sets in the dashboard's slice.

export interface AppAction {
  type: string;
}

interface ActionCreator<Type extends string, Args extends unknown[], Fields extends object> {
  (...args: Args): { type: Type } & Fields;
  type: Type;
  match(action: AppAction): action is { type: Type } & Fields;
}

/** An action's fields stand beside its type. The creator also tells its own actions from others. */
export function defineAction<const Type extends string>(type: Type): ActionCreator<Type, [], object>;
export function defineAction<const Type extends string, Args extends unknown[], Fields extends object>(
  type: Type,
  fields: (...args: Args) => Fields,
): ActionCreator<Type, Args, Fields>;
export function defineAction(type: string, fields: (...args: unknown[]) => object = () => ({})) {
  return Object.assign((...args: unknown[]) => ({ type, ...fields(...args) }), {
    type,
    match: (action: AppAction) => action.type === type,
  });
}
