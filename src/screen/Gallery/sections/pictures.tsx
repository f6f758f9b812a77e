import { useState } from 'react';
import { CommonImage } from '#/common/display/CommonImage';
import { TabBar } from '#/common/page/TabBar';
import type { PictureName } from '#/img/picture';
import pictures from '#/img/pictures.json';
import { makeStyles } from '#/theme/theme';
import { Finder } from '../Finder';
import { Swatches } from '../Swatches';

const names = pictures.filter(({ drawing }) => !drawing.startsWith('motion/')).map(({ name }) => name as PictureName);
const folderOf = (name: string) => name.slice(0, name.lastIndexOf('/'));
const folders = [...new Set(names.map(folderOf))].sort();

/** A folder at a time, or what a search finds: all 500 at once would take seconds. */
export default function Pictures() {
  const styles = useStyles();
  const [index, setIndex] = useState(0);
  return (
    <Finder>
      {(matches, searching) => (
        <>
          {searching ? null : <TabBar names={folders} index={index} onIndex={setIndex} />}
          <Swatches
            title="CommonImage"
            width={216}
            names={names.filter(searching ? matches : (name) => folderOf(name) === folders[index])}
            draw={(name) => <CommonImage name={name} style={styles.picture} />}
          />
        </>
      )}
    </Finder>
  );
}

const useStyles = makeStyles((theme, size) => ({
  // Some are white, some black: a middle tone shows both.
  picture: { width: size(200), height: size(140), borderRadius: size(16), backgroundColor: theme.line4 },
}));
