// Functions that the other scripts in this folder share: output paths, external programs, raw sound, loudness.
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

/** Adds a recording to recordings.json: its duration for the server, and a hash with which a test detects that its text has changed. */
export function listRecording(file, seconds, spoken) {
  const text = createHash('sha256').update(spoken).digest('hex').slice(0, 12);
  const all = { ...JSON.parse(readFileSync(list, 'utf8')), [file]: { seconds: Math.round(seconds * 10) / 10, text } };
  const sorted = Object.fromEntries(Object.entries(all).sort(([a], [b]) => (a < b ? -1 : 1)));
  writeFileSync(list, `${JSON.stringify(sorted, null, 2)}\n`);
}

/** Runs a program and returns its standard output, and its error output as `log`. */
export function run(command, args, input) {
  const { error, status, stdout, stderr } = spawnSync(command, args, { input, maxBuffer: 2 ** 30 });
  if (error || status !== 0) {
    throw new Error(`${command} failed. Is it installed (scripts/media/README.md)?\n${String(stderr ?? '')}${error?.message ?? ''}`);
  }
  return { stdout, log: stderr.toString() };
}

/** Reads the output of a program as 32-bit floats. */
export const toSamples = (bytes) => new Float32Array(bytes.buffer.slice(bytes.byteOffset, bytes.byteOffset + bytes.length));

/** Applies sox effects to sound. The channels alternate in the Float32Array. */
export function sox(samples, { rate, channels }, ...effects) {
  const format = ['-t', 'f32', '-r', rate, '-c', channels, '-'];
  // Without -D, sox adds random noise, so that every run would create a different file.
  return toSamples(run('sox', ['-D', '-V1', ...format, ...format, ...effects].map(String), Buffer.from(samples.buffer)).stdout);
}

/** Loudness as we hear it (LUFS), and the highest peak (dB). */
export function loudness(input, data) {
  const { log } = run('ffmpeg', ['-hide_banner', ...input, '-af', 'ebur128=peak=true:framelog=verbose', '-f', 'null', '-'], data);
  const last = (pattern) => Number(log.match(pattern)?.[1]);
  return { lufs: last(/I:\s+(-?[\d.]+) LUFS/), peak: last(/Peak:\s+(-?[\d.]+) dBFS/) };
}

/**
 * Writes sound at the given loudness. The gain is the same for the whole piece: with a compressor, the end of a loop would differ from
 * its start.
 */
export function encode(file, samples, { rate, channels }, lufs, ...options) {
  const input = ['-f', 'f32le', '-ar', rate, '-ac', channels, '-i', '-'].map(String);
  const data = Buffer.from(samples.buffer);
  const gain = lufs - loudness(input, data).lufs;
  run('ffmpeg', ['-y', ...input, '-af', `volume=${gain.toFixed(2)}dB`, ...options, file], data);
}
