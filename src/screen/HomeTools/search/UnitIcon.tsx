import { AppIcon } from '#/common/display/AppIcon';
import { CommonImage } from '#/common/display/CommonImage';
import { DeviceIcon, SceneIcon } from '#/common/display/icons';
import { getCategoryByCid } from '#/device/categories';
import { kindOf } from '#/device/kinds';
import { roomPicture } from '#/screen/Room/shared/roomPicture';
import { UnitType, type MainPageUnit } from '#/service/main';

/** `size` is in points. */
export function UnitIcon({ item: { type, unit }, size }: { item: MainPageUnit; size: number }) {
  if (type === UnitType.scene) return <SceneIcon name={unit.iconIndex} size={size} />;
  if (type === UnitType.room)
    return <CommonImage {...roomPicture(unit)} fit="cover" style={{ width: size, height: size, borderRadius: size / 4 }} />;
  if (type === UnitType.category) {
    const category = getCategoryByCid(unit.uuid);
    return <AppIcon name={category?.iconIndex} size={size} color={category?.iconColor} />;
  }
  const name = unit.iconIndex ? String(unit.iconIndex) : kindOf(unit.pageType).look.iconName;
  return <DeviceIcon name={name} size={size} greyed={unit.online === false} />;
}
