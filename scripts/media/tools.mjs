// What all the makers share: where files go, other programs, raw sound, loudness.
import { spawnSync } from 'node:child_process';
import { createHash } from 'node:crypto';
import { mkdirSync, readFileSync, writeFileSync } from 'node:fs';
import path from 'node:path';

export const media = path.resolve(import.meta.dirname, '../../server/media');

export function fileIn(folder, name) {
  mkdirSync(path.join(media, folder), { recursive: true });
  return path.join(media, folder, name);
}

const list = path.join(media, 'recordings.json');

/** The server tells the app how long a recording lasts, and a test finds one whose text has changed since. */
export function listRecording(file, seconds, spoken) {
  const text = createHash('sha256').update(spoken).digest('hex').slice(0, 12);
  const all = { ...JSON.parse(readFileSync(list, 'utf8')), [file]: { seconds: Math.round(seconds * 10) / 10, text } };
  const sorted = Object.fromEntries(Object.entries(all).sort(([a], [b]) => (a < b ? -1 : 1)));
  writeFileSync(list, `${JSON.stringify(sorted, null, 2)}\n`);
}

/** Runs a program and gives what it prints (`log`: what it reports). */
export function run(command, args, input) {
  const { error, status, stdout, stderr } = spawnSync(command, args, { input, maxBuffer: 2 ** 30 });
  if (error || status !== 0) {
    throw new Error(`${command} failed. Is it installed (scripts/media/README.md)?\n${String(stderr ?? '')}${error?.message ?? ''}`);
  }
  return { stdout, log: stderr.toString() };
}

/** What a program prints as 32-bit floats. */
export const toSamples = (bytes) => new Float32Array(bytes.buffer.slice(bytes.byteOffset, bytes.byteOffset + bytes.length));

/** Sends sound (Float32Array, channels taking turns) through sox effects. */
export function sox(samples, { rate, channels }, ...effects) {
  const format = ['-t', 'f32', '-r', rate, '-c', channels, '-'];
  // -D: without it sox adds noise by chance, and every run gives another file.
  return toSamples(run('sox', ['-D', '-V1', ...format, ...format, ...effects].map(String), Buffer.from(samples.buffer)).stdout);
}

/** Loudness as we hear it (LUFS), and the highest peak (dB). */
export function loudness(input, data) {
  const { log } = run('ffmpeg', ['-hide_banner', ...input, '-af', 'ebur128=peak=true:framelog=verbose', '-f', 'null', '-'], data);
  const last = (pattern) => Number(log.match(pattern)?.[1]);
  return { lufs: last(/I:\s+(-?[\d.]+) LUFS/), peak: last(/Peak:\s+(-?[\d.]+) dBFS/) };
}

/** Writes sound at the given loudness. One gain for the whole piece: a compressor would make a loop's end differ from its start. */
export function encode(file, samples, { rate, channels }, lufs, ...options) {
  const input = ['-f', 'f32le', '-ar', rate, '-ac', channels, '-i', '-'].map(String);
  const data = Buffer.from(samples.buffer);
  const gain = lufs - loudness(input, data).lufs;
  run('ffmpeg', ['-y', ...input, '-af', `volume=${gain.toFixed(2)}dB`, ...options, file], data);
}
