import { Fragment } from 'react';
import { Text, View } from 'react-native';
import { useText } from '#/locales/text';
import { TickRow } from '#/screen/Pick/records/TickRow';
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

export function ShareTick({ name, on = false, single, indented, onTick }: RowProps) {
  const styles = useStyles();
  const style = [styles.row, indented && styles.indented];
  if (onTick)
    return <TickRow name={name} on={on} single={single} style={style} nameStyle={on && styles.chosen} onPress={() => onTick(!on)} />;
  return (
    <View style={style}>
      <Text numberOfLines={1} style={[styles.name, on && styles.chosen]}>
        {name}
      </Text>
    </View>
  );
}

/** Without `onChange` they list only what is shared. */
type Props = { form: ShareInfo; onChange?: (form: ShareInfo) => void };

export function RoomTicks({ form, onChange }: Props) {
  const t = useText();
  return (
    <View role="group" aria-label={t('shared_rooms')}>
      {onChange ? <ShareTick name={t('select_all')} on={hasAllRooms(form)} onTick={(on) => onChange(selectFloors(form, on))} /> : null}
      {form.lstLayer?.map(({ layerId, layerName, selected, lstRoom = [] }) => {
        const rooms = lstRoom.filter((room) => onChange ?? room.selected);
        return onChange || rooms.length > 0 ? (
          <Fragment key={layerId}>
            <ShareTick
              name={layerName}
              on={onChange && selected}
              onTick={onChange && ((on) => onChange(selectFloors(form, on, layerId)))}
            />
            {rooms.map(({ roomId, roomName, selected }) => (
              <ShareTick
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
        <ShareTick name={t('select_all')} on={hasAllCategories(form)} onTick={(on) => onChange(selectCategories(form, on))} />
      ) : null}
      {form.lstCategory
        ?.filter(({ selected }) => onChange ?? selected)
        .map(({ uuid, categoryName, selected }) => (
          <ShareTick
            key={uuid}
            name={categoryName}
            on={selected}
            onTick={onChange && ((on) => onChange(selectCategories(form, on, uuid)))}
          />
        ))}
    </View>
  );
}

const useStyles = makeStyles((theme, size) => ({
  row: { minHeight: size(88), justifyContent: 'center' },
  indented: { paddingLeft: size(40) },
  name: { fontSize: size(28), color: theme.authListTextMain },
  chosen: { color: theme.authListChooseColor },
}));
