/*
 * Fetches the media of a program's articles, then the program's own video, into one folder per
 * program. Each download is awaited before the next begins, so the first failure rejects the whole
 * call and the remaining files are not requested.
 */
import { programFilesPath } from '@kelvo/app-config/constants';
import { files } from '@kelvo/platform/files';
import { downloadToFile } from '@kelvo/platform/transfer';

const lastSegment = (url: string) => url.split('/').at(-1) ?? '';

async function download(url: string, toFile: string) {
  const { statusCode } = await downloadToFile({ url, toFile });
  if (statusCode !== 200) {
    throw new Error(`A media file could not be downloaded (${statusCode})`);
  }
}

/** Downloads one file after the other. Skips the media of articles that exist already, but always downloads the program's own video. */
export async function downloadVideoAudioFiles(
  articles: readonly { audio?: string | null; video?: string | null }[],
  programId: number | string,
  programVideo?: string | null,
) {
  const folder = `${programFilesPath}${programId}`;
  for (const { audio, video } of articles) {
    // Audio wins when an article has both; an empty or null audio falls through to the video.
    const url = audio || video;
    const file = `${folder}/${lastSegment(url ?? '')}`;
    if (url && !(await files.exists(file))) {
      await download(url, file);
    }
  }
  if (programVideo) {
    await download(programVideo, `${folder}/${lastSegment(programVideo)}`);
  }
}
