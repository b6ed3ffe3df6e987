// Reducers are plain chains of `match`, without a library such as Immer. Immer would freeze journal entries that are edited in place, copy
// downloads of thousands of foods, and need a plugin for the `Set` in the dashboard's slice.

export interface AppAction {
  type: string;
}

interface ActionCreator<Type extends string, Args extends unknown[], Fields extends object> {
  (...args: Args): { type: Type } & Fields;
  type: Type;
  match(action: AppAction): action is { type: Type } & Fields;
}

/** Creates an action creator. The fields are placed next to `type`, without a `payload`. `match` recognises the creator's own actions. */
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
