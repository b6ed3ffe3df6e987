import { useAutomaticLogout } from '../../Features/TwoFactorAuthentication';
import { useNetworkAlert } from './useNetworkAlert';
import { AudioWithControls } from './AudioWithControls';
import { useAudioPlayer } from './useAudioPlayer';
import { type ShownArticle } from '../reader/kinds';

/** An exercise is finished when its voice has come to the end. */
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
      onProgress={onActivity} // who listens is there, though he touches nothing
      onEnd={() => {
        pause();
        onFinish();
      }}
      onError={useNetworkAlert()}
    />
  );
}
