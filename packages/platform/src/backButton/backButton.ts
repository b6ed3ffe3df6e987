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
 * The browser reports its Back button only by going back in its history. So we keep one history entry for each thing that Back can close in
 * the app. All these entries have the same address, and their state holds only `level`.
 */
let level = 0;
let highest = 0;
/** Set while we move through the history ourselves. */
let moving: ReturnType<typeof setTimeout> | undefined;
let planned: ReturnType<typeof setTimeout> | undefined;
/** True when nothing handled the last Back press. The history then gets no new entries, so that the next press can leave the app. */
let isLeaving = false;

function browserLevel(): number {
  const state = history.state as { level?: number } | null;
  return state?.level ?? 0;
}

/** Returns whether a handler or the navigation has handled the Back press. */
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
 * How long we wait for `popstate` after `history.go`. The event never comes when the browser has no such entry, so the wait must end. It is
 * split into short timers because a busy page receives its events late: after a single long timer, a late `popstate` would count as the
 * user's own Back press and close what they have just opened.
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
  // Chromium's Back button skips entries that were pushed without a touch. So without a touch we go forward to existing entries, if there
  // are enough.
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

/** Debounced, so that several changes at once update the history only once. */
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
  // React Native's own modals handle Escape first and don't pass it on.
  window.addEventListener('keyup', keyReleased);
}

/**
 * Registers a handler for Back presses. The newest handler is called first, the navigation last. A handler that returns true has handled
 * the press, and no other one is called.
 */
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
export function connectBackButton(container: BackNavigation): () => void {
  navigation = container;
  const stopListening = container.addListener('state', changed);
  changed();
  return () => {
    stopListening();
    navigation = undefined;
    changed();
  };
}
