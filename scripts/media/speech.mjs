// Generates speech sentence by sentence, so that the time of each caption is known.
import { mkdtempSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import path from 'node:path';

import { run, sox, toSamples } from './tools.mjs';

export const format = { rate: 16000, channels: 1 }; // the output format of pico2wave
const { rate } = format;
const voices = { de: 'de-DE', en: 'en-US' };
const breathe = 0.7; // seconds between two sentences

function say(sentence, language) {
  const place = mkdtempSync(path.join(tmpdir(), 'speech-'));
  try {
    const file = path.join(place, 'sentence.wav');
    const text = sentence.replace(/[<>&]/g, ' ');
    // pico2wave itself can speak slower and lower, so the sound needn't be stretched afterwards.
    run('pico2wave', ['-l', voices[language], '-w', file, `<speed level="84"><pitch level="94">${text}</pitch></speed>`]);
    const samples = toSamples(run('sox', ['-D', file, '-t', 'f32', '-']).stdout);
    // pico2wave adds silence at both ends. It must be removed, or the captions would appear too early.
    const isLoud = (value) => Math.abs(value) > 0.005;
    return samples.subarray(Math.max(0, samples.findIndex(isLoud) - 0.03 * rate), samples.findLastIndex(isLoud) + 0.08 * rate);
  } finally {
    rmSync(place, { recursive: true });
  }
}

/**
 * Each line of the text is a sentence or a pause: "(4)" lasts four seconds, and "(4 in)" is a pause with the name "in", in which the
 * listener breathes in. Returns the sound, the captions and the pauses, with times in seconds.
 */
export function speak(text, language) {
  const parts = [];
  const captions = [];
  const pauses = [];
  let now = 0;
  const append = (part) => {
    parts.push(part);
    now += part.length / rate;
  };
  const silence = (seconds) => append(new Float32Array(Math.round(seconds * rate)));
  silence(0.5);
  for (const line of text.split('\n').filter(Boolean)) {
    const startTime = now;
    const [, seconds, name] = /^\(([\d.]+) ?(\w*)\)$/.exec(line) ?? [];
    if (seconds) {
      silence(Number(seconds));
      pauses.push({ startTime, endTime: now, name });
    } else {
      append(say(line, language));
      captions.push({ startTime, endTime: now + breathe / 2, text: line });
      silence(breathe);
    }
  }
  const samples = new Float32Array(parts.reduce((sum, part) => sum + part.length, 0));
  parts.reduce((at, part) => (samples.set(part, at), at + part.length), 0);
  // Makes the voice softer: removes rumble, reduces sharp frequencies, and adds a little reverb.
  const soften = ['gain', -6, 'highpass', 90, 'equalizer', 250, '1q', 2, 'equalizer', 3200, '1q', -3, 'reverb', 12, 60, 25, 100, 0, -4];
  return { samples: sox(samples, format, ...soften, 'remix', 1), captions, pauses };
}
