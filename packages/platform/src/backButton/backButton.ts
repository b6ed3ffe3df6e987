import { depthOf, type NavigatorState } from './depth';

export interface BackNavigation {
  canGoBack(): boolean;
  goBack(): void;
  getRootState(): NavigatorState | undefined;
  addListener(event: 'state', listener: () => void): () => void;
}

/** Newest last. */
const handlers: (() => boolean)[] = [];
let navigation: BackNavigation | undefined;

/*
 * The browser tells of its Back button only by going back. So its history holds one entry for each thing that Back can
 * leave in the app: always the same address, and nothing but the entry's level.
 */
let level = 0;
let highest = 0;
/** Set while we move through the history ourselves. */
let moving: ReturnType<typeof setTimeout> | undefined;
let planned: ReturnType<typeof setTimeout> | undefined;
/** Nobody wanted the last press: the next one may leave the app. */
let isLeaving = false;

function browserLevel(): number {
  const state = history.state as { level?: number } | null;
  return state?.level ?? 0;
}

/** Answers whether anybody took the press. */
function press(): boolean {
  if (handlers.toReversed().some((handler) => handler())) {
    return true;
  }
  if (!navigation?.canGoBack()) {
    return false;
  }
  navigation.goBack();
  return true;
}

/**
 * A browser that does not move, because there is no such entry, must not block us for ever. Waiting in parts leaves out the time
 * in which a busy page hears nothing: a move that is told late would count as the user's own press and close what he just opened.
 */
const longestMove = { parts: 10, partMs: 100 };

function awaitMove(parts = longestMove.parts) {
  moving = setTimeout(() => {
    if (parts > 1) {
      awaitMove(parts - 1);
      return;
    }
    moving = undefined;
    level = browserLevel();
    plan();
  }, longestMove.partMs);
}

function move(steps: number) {
  awaitMove();
  history.go(steps);
}

function fitHistory() {
  if (moving || isLeaving) {
    return;
  }
  const wanted = depthOf(navigation?.getRootState()) + handlers.length;
  if (wanted === level) {
    return;
  }
  // Chromium's Back button skips entries that were made without a touch, so existing ones are used again then.
  if (wanted > level && (navigator.userActivation?.isActive || wanted > highest)) {
    while (level < wanted) {
      level += 1;
      history.pushState({ level }, '');
    }
    highest = level;
  } else {
    move(wanted - level);
  }
}

/** Several changes in one go are one change of the history. */
function plan() {
  if (globalThis.window) {
    start();
    clearTimeout(planned);
    planned = setTimeout(fitHistory);
  }
}

function changed() {
  isLeaving = false;
  plan();
}

function wentThroughHistory() {
  const steps = level - browserLevel();
  level = browserLevel();
  if (moving) {
    clearTimeout(moving);
    moving = undefined;
  } else {
    for (let step = 0; step < steps; step++) {
      isLeaving = !press();
    }
    if (isLeaving && level === 0) {
      history.back();
    }
  }
  plan();
}

function keyReleased(event: KeyboardEvent) {
  if (event.key === 'Escape' && !event.isComposing) {
    press();
    plan();
  }
}

let isStarted = false;

function start() {
  if (isStarted) {
    return;
  }
  isStarted = true;
  level = browserLevel();
  highest = level;
  window.addEventListener('popstate', wentThroughHistory);
  // React Native's own modals take Escape before it gets here.
  window.addEventListener('keyup', keyReleased);
}

/** Asks the newest handler first, before the navigators; one that answers true has taken the press. */
export function onBackPress(handler: () => boolean): () => void {
  const own = () => handler();
  handlers.push(own);
  changed();
  return () => {
    const index = handlers.indexOf(own);
    if (index >= 0) {
      handlers.splice(index, 1);
      changed();
    }
  };
}

/** Call it when the navigation container is ready. */
export function attachBack(container: BackNavigation): () => void {
  navigation = container;
  const stopListening = container.addListener('state', changed);
  changed();
  return () => {
    stopListening();
    navigation = undefined;
    changed();
  };
}
