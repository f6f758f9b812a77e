import { DeviceUnit, type UnitListKind } from '#/screen/Device/tile/DeviceUnit';
import { sceneActions } from '#/screen/Device/tile/sceneActions';
import { SceneCard } from '#/screen/Device/tile/SceneCard';
import { UnitType, type MainPageUnit } from '#/service/main';
import { OftenCategory, OftenRoom } from './PictureCards';

type Props = {
  item: MainPageUnit;
  /** The list that it stands in, as a scene's card knows it. */
  type?: 'home' | 'search';
  /** Tells a room from others of the same name. */
  place?: string;
  /** For the sorting screen, which a device's tile opens itself. */
  dataType?: UnitListKind;
  onLongPress?: () => void;
  disabledOperation?: boolean;
  /** For a list in which cards are ticked: a device has no controls there. */
  still?: boolean;
};

/** The card of a device, a scene, a room or a category. */
export function OftenUnit({ item, type = 'home', place, onLongPress, ...list }: Props) {
  const { disabledOperation, still } = list;
  if (!item.unit) return null;
  switch (item.type) {
    case UnitType.device:
      return <DeviceUnit device={item.unit} {...list} />;
    case UnitType.scene: {
      const actions = sceneActions().ofCard(item.unit);
      return <SceneCard {...actions} still={still} type={type} onLongPress={onLongPress} disabledOperation={disabledOperation} />;
    }
    case UnitType.room:
      return <OftenRoom item={item.unit} place={place} still={still} onLongPress={onLongPress} disabledOperation={disabledOperation} />;
    case UnitType.category:
      return <OftenCategory item={item.unit} still={still} onLongPress={onLongPress} disabledOperation={disabledOperation} />;
    default:
      return null;
  }
}
