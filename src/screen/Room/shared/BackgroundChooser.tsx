import { useState } from 'react';
import { ScrollView, Text, View } from 'react-native';
import { Press } from '#/common/button/Press';
import { SegmentedSwitch } from '#/common/button/SegmentedSwitch';
import { useOneAtATime } from '#/common/button/useOneAtATime';
import { AppIcon } from '#/common/display/AppIcon';
import { CommonImage, type Props as ImageProps } from '#/common/display/CommonImage';
import { SwipeRow } from '#/common/list/SwipeRow';
import { systemAlert } from '#/common/overlay/confirm';
import { pickPhoto } from '#/common/overlay/pickPhoto';
import { toast } from '#/common/overlay/toast';
import { LoadFailed } from '#/common/page/LoadFailed';
import { PageBody } from '#/common/page/PageBody';
import { useLoad } from '#/core/loading/useLoad';
import type { PictureName } from '#/img/picture';
import { useText, type TextKey } from '#/locales/text';
import type { SelfImgList } from '#/service/room';
import { makeStyles, useTheme } from '#/theme/theme';
import { useScreenScale } from '#/theme/useScreenScale';
import { colors } from './colors';

/** A built-in picture's key, or an uploaded picture's address, which wins. */
export type Background = { bgIndex?: string; bgUrl?: string };

/** The service's side of a room or a category. Each request shows its own failure. */
export type BackgroundOwner = {
  id: string;
  list: () => Promise<SelfImgList | undefined>;
  upload: (picture: { imgData: string; fileName: string }) => Promise<unknown>;
  remove: (pictureId: string) => Promise<unknown>;
  save: (background: Background, imgPath?: string) => Promise<unknown>;
  /** For a user who may not change it. */
  refusal: TextKey;
};

type Props = {
  builtIn: Readonly<Record<string, PictureName>>;
  initial: Background;
  /** Without one, only the built-in pictures are offered. */
  owner?: BackgroundOwner;
  /** Takes the choice at once, and nothing is saved. */
  onPick?: (background: Background) => void;
  onSaved?: () => void;
};

export function BackgroundChooser({ builtIn, initial, owner, onPick, onSaved }: Props) {
  const styles = useStyles();
  const t = useText();
  const { theme, size } = useTheme(colors);
  const { bottom } = useScreenScale();
  const oneAtATime = useOneAtATime();
  const [custom, setCustom] = useState(false);
  const [chosen, setChosen] = useState(initial);
  const { data, failed, reload } = useLoad(async () => owner?.list(), [owner?.id]);
  const runQuietly = (work: () => Promise<unknown>) => oneAtATime(() => work().catch(() => {}));
  const ask = (question: TextKey, danger = false) => systemAlert({ content: t(question), okText: t('ok1'), danger });

  async function choose(background: Background, imgPath?: string) {
    if (onPick || !owner) return onPick?.(background);
    if (!data?.canEdit) return toast(t(owner.refusal));
    if (!(await ask('modify_background_tip'))) return;
    setChosen(background);
    await owner.save(background, imgPath).then(
      () => {
        toast(t('modify_success_tip'));
        onSaved?.();
      },
      () => setChosen(chosen),
    );
  }

  async function remove(pictureId: string) {
    if (!(await ask('del_image_tip', true))) return;
    await owner?.remove(pictureId);
    toast(t('del_success'));
    reload();
  }

  // Not through `runQuietly`: a picker that never answers must not block the screen.
  async function upload() {
    const photo = await pickPhoto();
    if (!photo) return;
    await owner?.upload({ imgData: photo.base64, fileName: photo.fileName });
    toast(t('upload_success'));
    reload();
  }

  const builtInPictures = Object.entries(builtIn).map(([bgIndex, name], index) => (
    <Choice
      key={bgIndex}
      label={`${t('recommend_image')} ${index + 1}`}
      picture={{ name }}
      ticked={!chosen.bgUrl && chosen.bgIndex === bgIndex}
      onPress={() => runQuietly(() => choose({ bgIndex }))}
    />
  ));
  const uploadedPictures = (
    <>
      {data?.imgs.map(({ id, imgUrl, imgPath }, index) => {
        const label = `${t('custom_picture')} ${index + 1}`;
        return (
          <SwipeRow
            key={id}
            name={label}
            style={styles.swiped}
            right={[{ text: t('delete'), type: 'delete', onPress: () => runQuietly(() => remove(id)) }]}
          >
            <Choice
              label={label}
              picture={{ uri: imgUrl }}
              ticked={chosen.bgUrl === imgUrl}
              onPress={() => runQuietly(() => choose({ bgUrl: imgUrl }, imgPath))}
            />
          </SwipeRow>
        );
      })}
      <Press style={[styles.card, styles.add]} onPress={() => void upload().catch(() => {})}>
        <AppIcon name="common_add" size={size(120)} color={theme.addGlyph} />
        <Text style={styles.addText}>{t('add_custom_backgroudimage')}</Text>
      </Press>
    </>
  );
  const sides = [
    { value: false, label: t('recommend_image') },
    { value: true, label: t('custom_picture') },
  ];

  return (
    <PageBody>
      {owner ? <SegmentedSwitch options={sides} value={custom} onChange={setCustom} cellWidth={347} style={styles.sides} /> : null}
      {custom && failed && !data ? (
        <LoadFailed retry={reload} />
      ) : (
        <ScrollView key={String(custom)} showsVerticalScrollIndicator={false} contentContainerStyle={{ paddingBottom: bottom + size(20) }}>
          <View role="radiogroup" style={styles.pictures}>
            {custom ? uploadedPictures : builtInPictures}
          </View>
        </ScrollView>
      )}
    </PageBody>
  );
}

type ChoiceProps = { label: string; picture: Pick<ImageProps, 'name' | 'uri'>; ticked: boolean; onPress: () => void };

function Choice({ label, picture, ticked, onPress }: ChoiceProps) {
  const styles = useStyles();
  return (
    <Press role="radio" aria-label={label} aria-checked={ticked} style={styles.card} onPress={onPress}>
      <CommonImage fills {...picture} />
      {ticked ? <CommonImage name="common/selected" style={styles.tick} /> : null}
    </Press>
  );
}

const useStyles = makeStyles(colors, (theme, size) => ({
  sides: { marginTop: size(20), marginBottom: size(10) },
  pictures: { paddingTop: size(20), flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'center', gap: size(20) },
  card: { width: size(694), height: size(280), overflow: 'hidden', borderRadius: size(30), backgroundColor: theme.listCard },
  swiped: { borderRadius: size(30) },
  tick: { position: 'absolute', top: size(24), right: size(24), width: size(50), height: size(50) },
  add: { alignItems: 'center', justifyContent: 'center', gap: size(12), boxShadow: theme.cardShadow },
  addText: { fontSize: size(28), color: theme.addText },
}));
