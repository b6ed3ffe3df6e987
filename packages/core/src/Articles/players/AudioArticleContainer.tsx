import { useAutomaticLogout } from '../../Features/TwoFactorAuthentication';
import { useNetworkAlert } from './useNetworkAlert';
import { AudioWithControls } from './AudioWithControls';
import { useAudioPlayer } from './useAudioPlayer';
import { type ShownArticle } from '../reader/kinds';

/** Plays an audio exercise, which is finished when the voice recording has ended. */
export function AudioArticleContainer({ article, onFinish }: { article: ShownArticle; onFinish: () => void }) {
  const { state, pause, togglePlay } = useAudioPlayer(article);
  const { onActivity } = useAutomaticLogout();
  return (
    <AudioWithControls
      articleId={article.id}
      audioUrl={article.audio ?? ''}
      duration={Number(article.duration) || 0}
      title={article.title ?? ''}
      subtitle={article.subtitle ?? ''}
      isPaused={state !== 'play'}
      audioAction={togglePlay}
      onProgress={onActivity} // listening counts as activity, so that the user isn't signed out
      onEnd={() => {
        pause();
        onFinish();
      }}
      onError={useNetworkAlert()}
    />
  );
}
