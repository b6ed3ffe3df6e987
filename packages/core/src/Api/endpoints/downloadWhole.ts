import { uuid4 } from '@kelvo/platform/cryptography';
import { files, temporary } from '@kelvo/platform/files';
import { type Download, downloadToFile } from '@kelvo/platform/transfer';

/** Resolves for every answer; the file takes its place only when the answer was good and whole. */
export async function downloadWhole({ toFile, ...request }: Download) {
  const unfinished = `${temporary}/${uuid4()}`;
  const answer = await downloadToFile({ ...request, toFile: unfinished });
  await (answer.statusCode === 200 ? files.move(unfinished, toFile) : files.unlink(unfinished));
  return answer;
}
