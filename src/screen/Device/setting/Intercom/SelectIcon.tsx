import { useState } from 'react';
import { ScrollView, View } from 'react-native';
import { Press } from '#/common/button/Press';
import { CommonImage } from '#/common/display/CommonImage';
import { PageBody } from '#/common/page/PageBody';
import { checkParseInt } from '#/core/format/check';
import { SceneIconMap } from '#/device/intercom';
import { useText } from '#/locales/text';
import { useAnswer } from '#/navigation/askScreen';
import type { ParamsOf } from '#/navigation/goTo';
import { makeStyles } from '#/theme/theme';

/** The panel's pictures for scenes. The first is that of a scene for which none was chosen. */
export default function SelectIcon({ params: { imgId } }: { params: ParamsOf<'SelectIcon'> }) {
  const styles = useStyles();
  const t = useText();
  const answer = useAnswer<'SelectIcon'>();
  const [chosen, setChosen] = useState(checkParseInt(imgId));
  function choose(index: number) {
    setChosen(index);
    void answer(index);
  }
  return (
    <PageBody>
      <ScrollView contentContainerStyle={styles.page}>
        <View role="radiogroup" aria-label={t('scene_icon')} style={styles.grid}>
          {SceneIconMap.map((picture, index) =>
            index === 0 ? null : (
              <View key={picture} style={styles.cell}>
                <Press
                  role="radio"
                  aria-label={`${t('scene_icon')} ${index}`}
                  aria-checked={index === chosen}
                  style={[styles.square, index === chosen && styles.chosen]}
                  onPress={() => choose(index)}
                >
                  <CommonImage name={picture} style={styles.picture} />
                </Press>
              </View>
            ),
          )}
        </View>
      </ScrollView>
    </PageBody>
  );
}

const useStyles = makeStyles((theme, size) => ({
  page: { paddingVertical: size(28), paddingHorizontal: size(14) },
  grid: { width: '100%', maxWidth: size(1000), alignSelf: 'center', flexDirection: 'row', flexWrap: 'wrap', rowGap: size(30) },
  cell: { width: '25%', alignItems: 'center' },
  square: {
    width: size(140),
    height: size(140),
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: size(24),
    borderWidth: size(2),
    borderColor: 'transparent',
  },
  chosen: { borderColor: theme.logo, backgroundColor: theme.chosenTint },
  picture: { width: size(100), height: size(100) },
}));
