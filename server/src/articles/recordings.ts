import { readFileSync } from 'node:fs';
import path from 'node:path';

import { type Language } from '../http/language';
import { mediaFolder } from '../media';
import { type Article } from './articles';

interface Recording {
  seconds: number;
  /** Fingerprint of the text that is spoken. */
  text: string;
}

/** The recordings by file, such as "voices/breathing-into-the-belly.de.mp3". `scripts/media` generates this list. */
const recordings: Record<string, Recording> = JSON.parse(readFileSync(path.join(mediaFolder, 'recordings.json'), 'utf8'));

/** The file that an exercise or video plays. */
export const recordingFile = ({ name, type }: Article, language: Language) =>
  type === 'audio' ? `voices/${name}.${language}.mp3` : `videos/${name}.${language}.mp4`;

export const recordingOf = (article: Article, language: Language): Recording | undefined => recordings[recordingFile(article, language)];
