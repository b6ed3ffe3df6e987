import { launchParameter } from '../environment/launchParameters';
import { deviceEvents } from '../events';

/** A shortcut on the app's icon. */
export interface QuickAction {
  type: string;
  title: string;
  icon: string;
  userInfo: { url: string };
}

const pressed = 'quickActionShortcut';
let items: QuickAction[] = [];
let launchType = launchParameter('shortcut');

export const quickActions = {
  set(newItems: QuickAction[]): void {
    items = newItems;
  },
  /** The shortcut that started the app. Null if there is none, and from the second call on. */
  async initial(): Promise<QuickAction | null> {
    const action = items.find(({ type }) => type === launchType);
    launchType = undefined;
    return action ?? null;
  },
  clear(): void {
    items = [];
  },
  onAction(listener: (action: QuickAction) => void): () => void {
    return deviceEvents.on(pressed, (action) => {
      listener(action as QuickAction);
    });
  },
};
