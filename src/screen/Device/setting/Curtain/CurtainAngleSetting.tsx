import { Card } from '#/common/list/Card';
import { SettingList } from '#/common/list/SettingList';

/** The sun-angle page has no settings yet. Only its route name leads here. */
export default function CurtainAngleSetting() {
  return <SettingList groups={[<Card key="empty" />]} />;
}
