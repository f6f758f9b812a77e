// The backgrounds of a room or a category.
import type { Pictured } from '../world';
import { hasRight, type Context } from './context';
import { fileUrl, keepPicture } from './files';
import { text } from './handler';
import { refuse } from './refuse';

const noSuchPicture = () => refuse('This picture does not exist.', '图片不存在');

export const pictureList = (context: Context, { images = [] }: Pictured) => ({
  canEdit: hasRight(context.home, context.account, 'admin'),
  imgs: images.map((id) => ({ id, imgPath: id, imgUrl: fileUrl(context, id) })),
});

export function addPicture({ world }: Context, owner: Pictured, { imgData }: { imgData: unknown }) {
  owner.images = [keepPicture(world, text(imgData).replace(/^data:.*?,/, '')), ...(owner.images ?? [])];
}

export function choosePicture(owner: Pictured, { imgIndex, imgPath }: { imgIndex: string; imgPath: string }) {
  // A picture is named by its path or by its whole address.
  const fileId = imgPath.split('/').at(-1);
  if (fileId && !owner.images?.includes(fileId)) noSuchPicture();
  Object.assign(owner, { bgIndex: fileId ? undefined : imgIndex, bgFileId: fileId || undefined });
}

/** Gives its owner if it was the background. */
export function dropPicture<Owner extends Pictured>({ world }: Context, owners: Owner[], id: string) {
  const owner = owners.find(({ images }) => images?.includes(id)) ?? noSuchPicture();
  owner.images = owner.images?.filter((each) => each !== id);
  world.files = world.files.filter(({ fileId }) => fileId !== id);
  if (owner.bgFileId !== id) return undefined;
  owner.bgFileId = undefined;
  return owner;
}
