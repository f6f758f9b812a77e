import { useState } from 'react';
import { View } from 'react-native';
import { CommonImage } from '#/common/display/CommonImage';
import { TabBar } from '#/common/page/TabBar';
import { mainBgImgs } from '#/img/backgrounds';
import { backgroundOf } from '#/screen/Device/page/GifConfig';
import { PageBackground } from '#/screen/Device/page/PageBackground';
import { makeStyles } from '#/theme/theme';
import { Sample } from '../Sample';
import { Swatches } from '../Swatches';

const names = ['cold', 'hot', 'arefaction', 'wind', 'freshair', 'auto', 'kavra_fan', 'humidifier', 'heater', 'kavra_fridge'];

const wallpapers = Object.keys(mainBgImgs) as (keyof typeof mainBgImgs)[];

/** What a panel can put behind its page, and the home's wallpapers. */
export default function Backgrounds() {
  const styles = useStyles();
  const [index, setIndex] = useState(0);
  return (
    <>
      <Sample name="PageBackground">
        <View style={styles.page}>
          <PageBackground entry={backgroundOf(names[index]!)} shown />
          <TabBar coloredPage names={names} index={index} onIndex={setIndex} />
        </View>
      </Sample>
      <Swatches
        title="mainBgImgs"
        width={216}
        names={wallpapers}
        draw={(name) => <CommonImage name={mainBgImgs[name]} style={styles.wallpaper} />}
      />
    </>
  );
}

const useStyles = makeStyles((_, size) => ({
  page: { height: size(1400) },
  wallpaper: { width: size(200), height: size(280), borderRadius: size(16) },
}));
