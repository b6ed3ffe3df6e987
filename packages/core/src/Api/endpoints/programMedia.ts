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

/** One after the other; what is there already is not fetched again, the program's own video always is. */
export async function downloadVideoAudioFiles(
  articles: readonly { audio?: string | null; video?: string | null }[],
  programId: number | string,
  programVideo?: string | null,
) {
  const folder = `${programFilesPath}${programId}`;
  for (const { audio, video } of articles) {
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
