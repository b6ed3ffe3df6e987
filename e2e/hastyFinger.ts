import { type Locator, type Page } from '@playwright/test';

/** What saves, deletes, sends or confirms, by its test id or its text. */
const DECIDES =
  /save|delete|done|send|confirm|continue|accept|finish|next|^(ok|sichern|speichern|löschen|senden|weiter|bestätigen|fertig|verstanden)/i;

/** Where the second tap goes, if the control is of that kind. A switch that is tapped twice is rightly as it was. */
async function placeOfDecision(target: Locator) {
  const name = await target.evaluate((element) => {
    const control = element.closest('[role=button], button');
    const isSwitch = control?.matches('[aria-pressed], [aria-expanded], [aria-current], [role=switch], [role=checkbox]');
    return control && !isSwitch ? `${control.getAttribute('data-testid') ?? ''}\n${control.textContent.trim()}` : '';
  });
  return name.split('\n').some((part) => DECIDES.test(part)) ? target.boundingBox() : null;
}

/**
 * From now on all buttons that decide something are tapped twice, 100 ms apart: HASTY=1 npm run e2e. Every walk checks what becomes of
 * its taps, so it tells what happens twice.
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
