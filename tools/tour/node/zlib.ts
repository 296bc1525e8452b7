/*
 * Compresses text as UTF-8 bytes and returns a `PageBuffer`.
 */
import { gzipSync as gzip } from 'fflate';
import { toBuffer } from './buffer';

export const gzipSync = (text: string) => toBuffer(gzip(toBuffer(text)));
