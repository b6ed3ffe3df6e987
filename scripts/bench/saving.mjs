// Measures what the dashboard does after a save (scores, points, streaks and achievements) in a journal of 50,000 entries. Target: the
// script thread is busy for less than 20 ms.
import path from 'node:path';

import { measure } from './browser/measure.mjs';

const { median, first } = await measure(path.join(import.meta.dirname, 'saving/page.ts'));
console.log(`after a save: ${median.toFixed(1)} ms, the first ${first.toFixed(1)} ms (at most 20)`);
