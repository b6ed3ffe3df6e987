// Speaks a text sentence by sentence, so that each caption knows when it is heard.
import { mkdtempSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import path from 'node:path';

import { run, sox, toSamples } from './tools.mjs';

export const format = { rate: 16000, channels: 1 }; // what the voice gives
const { rate } = format;
const voices = { de: 'de-DE', en: 'en-US' };
const breathe = 0.7; // seconds between two sentences

function say(sentence, language) {
  const place = mkdtempSync(path.join(tmpdir(), 'speech-'));
  try {
    const file = path.join(place, 'sentence.wav');
    const text = sentence.replace(/[<>&]/g, ' ');
    // The voice itself can speak slower and lower: nothing needs to be stretched afterwards.
    run('pico2wave', ['-l', voices[language], '-w', file, `<speed level="84"><pitch level="94">${text}</pitch></speed>`]);
    const samples = toSamples(run('sox', ['-D', file, '-t', 'f32', '-']).stdout);
    // The voice adds silence of its own: cut it, or the captions come too early.
    const isLoud = (value) => Math.abs(value) > 0.005;
    return samples.subarray(Math.max(0, samples.findIndex(isLoud) - 0.03 * rate), samples.findLastIndex(isLoud) + 0.08 * rate);
  } finally {
    rmSync(place, { recursive: true });
  }
}

/**
 * A line of the text is a sentence, or a pause: "(4)" for four seconds, "(4 in)" when the listener breathes in meanwhile.
 * Gives the sound, the captions and the named pauses, their times in seconds.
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
  // Softer: no rumble, less of the sharp range, a little room around the voice.
  const soften = ['gain', -6, 'highpass', 90, 'equalizer', 250, '1q', 2, 'equalizer', 3200, '1q', -3, 'reverb', 12, 60, 25, 100, 0, -4];
  return { samples: sox(samples, format, ...soften, 'remix', 1), captions, pauses };
}
