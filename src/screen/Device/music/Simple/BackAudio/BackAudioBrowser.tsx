import type { ComponentType } from 'react';
import { useText } from '#/locales/text';
import type { ParamsOf } from '#/navigation/goTo';
import type { DeviceRecord } from '#/service/records';
import { useRouteHost } from '../../useRouteHost';
import { CloudMusic } from './CloudMusic';
import { Favourites } from './Favourites';
import { FavouriteSongs } from './FavouriteSongs';
import { SectionPage } from './LibraryFrame';
import { LibraryGroups, LibraryList } from './LibraryList';
import { LocalMusic } from './LocalMusic';
import { newSongAreas } from './categories';
import type { Place, SectionName } from './requests';
import { TileGroups } from './Tiles';
import { openPlace } from './openPlace';

type Props = { device: DeviceRecord; place: Omit<Place, 'type'> };

const sections: Record<SectionName | 'favoriteSong', ComponentType<Props>> = {
  cloudMusic: CloudMusic,
  localMusic: LocalMusic,
  newSongs: NewSongs,
  favorites: Favourites,
  favoriteSong: FavouriteSongs,
  newsCate: ({ device }) => <Groups device={device} name="newsCate" title="news_information" />,
  storyCate: ({ device }) => <Groups device={device} name="storyCate" title="language_programs" />,
  radio: ({ device }) => <Groups device={device} name="radio" title="radio_station" />,
};

const isSection = (type: string): type is keyof typeof sections => Object.hasOwn(sections, type);

/** Any page of the library of an older BackAudio host. */
export default function BackAudioBrowser({ params }: { params: ParamsOf<'BackAudioBrowser'> }) {
  const { deviceId, type, ...place } = params;
  const device = useRouteHost(deviceId);
  if (isSection(type)) {
    const Section = sections[type];
    return <Section device={device} place={place} />;
  }
  return (
    <SectionPage device={device} title={place.title}>
      <LibraryList device={device} place={{ ...place, type }} />
    </SectionPage>
  );
}

function Groups({
  device,
  name,
  title,
}: { device: DeviceRecord } & Pick<Parameters<typeof LibraryGroups>[0], 'name'> & {
    title: 'news_information' | 'language_programs' | 'radio_station';
  }) {
  const t = useText();
  return (
    <SectionPage device={device} title={t(title)}>
      <LibraryGroups device={device} name={name} />
    </SectionPage>
  );
}

function NewSongs({ device }: Props) {
  const t = useText();
  const entries = newSongAreas.map(({ id, label }) => ({ id, title: t(label), cover: '' }));
  return (
    <SectionPage device={device} title={t('region1')}>
      <TileGroups groups={[{ title: '', entries }]} onPress={({ id, title }) => openPlace(device.uuid, { type: 'newSong', id, title })} />
    </SectionPage>
  );
}
