import { type MessageId } from '../../Language';
import buddhaMind from '../BGMusic/Buddha_Mind.mp3';
import divineGarden from '../BGMusic/Divine_Garden.mp3';
import eveningFire from '../BGMusic/Evening_Fire.mp3';
import highOnAMountain from '../BGMusic/High_on_a_Mountain.mp3';
import sereneLife from '../BGMusic/Serene_Life.mp3';

/** The numbers are stored on the phone, so they must not change. */
export enum SelectedMusic {
  SERENE_LIFE,
  EVENING_FIRE,
  HIGH_ON_A_MOUNTAIN,
  BUDDHA_MIND,
  DIVINE_GARDEN,
}

interface Track {
  asset: number;
  id: MessageId;
  defaultMessage: string;
}

export const tracks: Record<SelectedMusic, Track> = {
  [SelectedMusic.SERENE_LIFE]: { asset: sereneLife, id: 'articles.audio.sereneLife', defaultMessage: 'Serene Life' },
  [SelectedMusic.EVENING_FIRE]: { asset: eveningFire, id: 'articles.audio.eveningFire', defaultMessage: 'Evening Fire' },
  [SelectedMusic.HIGH_ON_A_MOUNTAIN]: {
    asset: highOnAMountain,
    id: 'articles.audio.highOnAMountain',
    defaultMessage: 'High On A Mountain',
  },
  [SelectedMusic.BUDDHA_MIND]: { asset: buddhaMind, id: 'articles.audio.buddhaMind', defaultMessage: 'Buddha Mind' },
  [SelectedMusic.DIVINE_GARDEN]: { asset: divineGarden, id: 'articles.audio.divineGarden', defaultMessage: 'Divine Garden' },
};

/** Has a fallback, because the stored number may belong to a track that no longer exists. */
export const trackOf = (music: number): Track => (tracks as Record<number, Track | undefined>)[music] ?? tracks[SelectedMusic.BUDDHA_MIND];
