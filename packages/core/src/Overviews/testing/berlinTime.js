const { TestEnvironment } = require('jest-environment-node');

/** For tests of days: the clocks of Berlin, which change in March and October. */
module.exports = class extends TestEnvironment {
  // Named even where it was not set: to delete the variable would not tell the running process.
  #zone = process.env.TZ ?? Intl.DateTimeFormat().resolvedOptions().timeZone;

  async setup() {
    process.env.TZ = 'Europe/Berlin';
    await super.setup();
  }

  async teardown() {
    process.env.TZ = this.#zone;
    await super.teardown();
  }
};
