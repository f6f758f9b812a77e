import { RowButton } from '#/common/button/RowButton';
import { ListSettingItem, type Props as ItemProps } from '#/common/list/ListSettingItem';
import { SwipeRow } from '#/common/list/SwipeRow';
import { checkParseFloat, checkTrueOrFalse } from '#/core/format/check';
import { isEditRefused } from '#/core/home/rights';
import { useText } from '#/locales/text';
import { makeStyles } from '#/theme/theme';
import { askProperty } from './askProperty';
import { propertyWords } from './kit';
import type { PropertyLine } from './layout';
import { detectionMetres, numberText, optionName, valueKindOf } from './property';

type Props = { line: PropertyLine; onWrite: (value: string | number) => void; onSync: () => void };

/** One property in the editor. A swipe offers to copy it to other devices. */
export function PropertyRow({ line: { property, editor, unit, button, inPair, indented }, onWrite, onSync }: Props) {
  const styles = useStyles();
  const t = useText();
  const { title, explain, onHelp } = propertyWords(property);

  async function edit() {
    if (isEditRefused()) return;
    const value = await askProperty(property, editor);
    if (value !== undefined) onWrite(value);
  }

  function end(): Partial<ItemProps> {
    const onPress = () => void edit();
    if (editor === 'reading') return { value: numberText(property, ''), explain: undefined };
    if (editor === 'choice') return { value: optionName(property), onPress };
    if (editor === 'action') return { children: <RowButton label={button ? t(button) : title} />, arrow: false, onPress };
    if (editor === 'switch') {
      const onChange = (on: boolean) => valueKindOf(property) === 'switch' && !isEditRefused() && onWrite(String(on));
      return { toggle: { value: checkTrueOrFalse(property.value), onChange } };
    }
    const distance = property.key === 'detection_area' ? `(${detectionMetres(checkParseFloat(property.value))}${t('metre')})` : '';
    return { value: numberText(property, unit) + distance, onPress };
  }

  return (
    <SwipeRow name={title} right={[{ text: t('sync'), type: 'primary', onPress: onSync }]}>
      <ListSettingItem
        title={title}
        {...(inPair ? { titleStyle: styles.ofPair } : { explain, onHelp })}
        style={indented && styles.indented}
        {...end()}
      />
    </SwipeRow>
  );
}

const useStyles = makeStyles((theme, size) => ({ indented: { paddingLeft: size(20) }, ofPair: { color: theme.subTitleTextColor } }));
