import { type Locator, type Page } from '@playwright/test';

/** Matches the test id or the text of buttons that save, delete, send or confirm. */
const DECIDES =
  /save|delete|done|send|confirm|continue|accept|finish|next|^(ok|sichern|speichern|löschen|senden|weiter|bestätigen|fertig|verstanden)/i;

/** The position for the second tap, or `null` if `target` doesn't match `DECIDES`. Switches are exempt: two taps rightly cancel out. */
async function placeOfDecision(target: Locator) {
  const name = await target.evaluate((element) => {
    const control = element.closest('[role=button], button');
    const isSwitch = control?.matches('[aria-pressed], [aria-expanded], [aria-current], [role=switch], [role=checkbox]');
    return control && !isSwitch ? `${control.getAttribute('data-testid') ?? ''}\n${control.textContent.trim()}` : '';
  });
  return name.split('\n').some((part) => DECIDES.test(part)) ? target.boundingBox() : null;
}

/**
 * Used by `HASTY=1 npm run e2e`: from now on, buttons that match `DECIDES` are tapped twice, 100 ms apart. The tests then fail wherever the
 * app does something twice.
 */
export function makeHasty(page: Page): void {
  const locators = Object.getPrototypeOf(page.locator('html')) as Locator & { isHasty?: boolean };
  if (locators.isHasty) {
    return;
  }
  locators.isHasty = true;
  const { tap } = locators;
  locators.tap = async function (this: Locator, options) {
    await tap.call(this, { ...options, trial: true });
    const place = options?.trial ? null : await placeOfDecision(this).catch(() => null);
    await tap.call(this, options);
    if (place) {
      await new Promise((resolve) => setTimeout(resolve, 100));
      await this.page().touchscreen.tap(place.x + place.width / 2, place.y + place.height / 2);
    }
  };
}
