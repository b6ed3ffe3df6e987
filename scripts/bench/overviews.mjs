// Measures the monthly overview of heartburn and reflux with its symptom scores. It is computed again after each change, which takes 93
// queries of the journal. Target: less than 16 ms with 50,000 entries, so that it fits into a frame.
import path from 'node:path';

import { measure } from './browser/measure.mjs';

const { median, first } = await measure(path.join(import.meta.dirname, 'overviews/page.ts'));
console.log(`a month with its scores: ${median.toFixed(1)} ms, the first ${first.toFixed(1)} ms (at most 16)`);
