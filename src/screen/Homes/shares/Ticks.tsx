import { Fragment } from 'react';
import { Text, View } from 'react-native';
import { Press } from '#/common/button/Press';
import { useText } from '#/locales/text';
import { Tick } from '#/screen/Pick/records/Tick';
import type { ShareInfo } from '#/service/auth';
import { makeStyles } from '#/theme/theme';
import { hasAllCategories, hasAllRooms, selectCategories, selectFloors, selectRoom } from './form';

type RowProps = {
  name?: string;
  on?: boolean;
  single?: boolean;
  indented?: boolean;
  /** Without it the row only shows its name. */
  onTick?: (on: boolean) => void;
};

export function TickRow({ name, on = false, single, indented, onTick }: RowProps) {
  const styles = useStyles();
  const style = [styles.row, indented && styles.indented];
  const label = (
    <Text numberOfLines={1} style={[styles.name, on && styles.chosen]}>
      {name}
    </Text>
  );
  if (!onTick) return <View style={style}>{label}</View>;
  return (
    <Press role={single ? 'radio' : 'checkbox'} aria-checked={on} style={style} onPress={() => onTick(!on)}>
      {label}
      <Tick on={on} />
    </Press>
  );
}

/** Without `onChange` they list only what is shared. */
type Props = { form: ShareInfo; onChange?: (form: ShareInfo) => void };

export function RoomTicks({ form, onChange }: Props) {
  const t = useText();
  return (
    <View role="group" aria-label={t('shared_rooms')}>
      {onChange ? <TickRow name={t('select_all')} on={hasAllRooms(form)} onTick={(on) => onChange(selectFloors(form, on))} /> : null}
      {form.lstLayer?.map(({ layerId, layerName, selected, lstRoom = [] }) => {
        const rooms = lstRoom.filter((room) => onChange ?? room.selected);
        return onChange || rooms.length > 0 ? (
          <Fragment key={layerId}>
            <TickRow name={layerName} on={onChange && selected} onTick={onChange && ((on) => onChange(selectFloors(form, on, layerId)))} />
            {rooms.map(({ roomId, roomName, selected }) => (
              <TickRow
                key={roomId}
                indented
                name={roomName}
                on={selected}
                onTick={onChange && ((on) => onChange(selectRoom(form, on, layerId, roomId)))}
              />
            ))}
          </Fragment>
        ) : null;
      })}
    </View>
  );
}

export function CategoryTicks({ form, onChange }: Props) {
  const t = useText();
  return (
    <View role="group" aria-label={t('shared_categories')}>
      {onChange ? (
        <TickRow name={t('select_all')} on={hasAllCategories(form)} onTick={(on) => onChange(selectCategories(form, on))} />
      ) : null}
      {form.lstCategory
        ?.filter(({ selected }) => onChange ?? selected)
        .map(({ uuid, categoryName, selected }) => (
          <TickRow key={uuid} name={categoryName} on={selected} onTick={onChange && ((on) => onChange(selectCategories(form, on, uuid)))} />
        ))}
    </View>
  );
}

const useStyles = makeStyles((theme, size) => ({
  row: { height: size(88), paddingRight: size(30), flexDirection: 'row', alignItems: 'center', gap: size(20) },
  indented: { paddingLeft: size(40) },
  name: { flex: 1, fontSize: size(28), color: theme.authListTextMain },
  chosen: { color: theme.authListChooseColor },
}));
