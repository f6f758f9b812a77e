import { CommonImage } from '#/common/CommonImage';
import type { PictureName } from '#/img/picture';
import pictures from '#/img/pictures.json';
import { makeStyles } from '#/theme/theme';
import { Finder } from '../Finder';
import { Swatches } from '../Swatches';

const names = pictures.filter(({ drawing }) => !drawing.startsWith('motion/')).map(({ name }) => name as PictureName);
const folderOf = (name: string) => name.slice(0, name.lastIndexOf('/'));
const folders = [...new Set(names.map(folderOf))].sort();

export default function Pictures() {
  const styles = useStyles();
  return (
    <Finder>
      {(matches) =>
        folders.map((folder) => (
          <Swatches
            key={folder}
            title={`CommonImage: ${folder}`}
            width={216}
            names={names.filter((name) => folderOf(name) === folder && matches(name))}
            draw={(name) => <CommonImage name={name} style={styles.picture} />}
          />
        ))
      }
    </Finder>
  );
}

const useStyles = makeStyles((theme, size) => ({
  // Some are white, some black: a middle tone shows both.
  picture: { width: size(200), height: size(140), borderRadius: size(16), backgroundColor: theme.line4 },
}));
