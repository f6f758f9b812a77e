import { CommonListLoading } from './CommonListLoading';
import { LoadFailed, type Retry } from './LoadFailed';

/** Stands in for what `useLoad` has not brought yet, and offers a retry once loading has ended without data. */
export const NotLoaded = ({ loading, reload }: { loading: boolean; reload: Retry }) =>
  loading ? <CommonListLoading /> : <LoadFailed retry={reload} />;
