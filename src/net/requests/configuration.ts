import type { NoArgs } from '../Requests';

declare module '../Requests' {
  interface Requests {
    /** The digest and size of every table, by file name. */
    'conf/get_conf_md5': { args: NoArgs; reply: Record<string, { md5: string; size: number }> };
    'conf/get_batch_conf': {
      args: { file_names: string[] };
      reply: { batch_confs: Record<string, { md5: string; content: unknown }> };
    };
    'conf/get_specific_conf': {
      args: { file_name: string };
      reply: { file_name: string; specific_conf: unknown };
    };
  }
}
