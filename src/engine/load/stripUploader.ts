import { ExtensionType, extensions, type GLTextureUploader, glUploadImageResource } from 'pixi.js';

/** The pixels of one strip: 64 kB, for which the browser reuses its buffers. */
const STRIP_PIXELS = 1 << 14;

/**
 * Uploads large images in strips. For a whole image Chromium allocates two temporary copies, 32 MB for a full atlas page,
 * which takes far longer than the upload itself. All strips go up within one call, so a texture is never drawn half done.
 */
const stripUploader: GLTextureUploader = {
  id: 'image',

  upload(source, texture, gl, version, ...rest) {
    const { resource, pixelWidth: width, pixelHeight: height } = source;
    if (version < 2 || !(resource instanceof ImageBitmap) || width * height <= STRIP_PIXELS) {
      return glUploadImageResource.upload(source, texture, gl, version, ...rest);
    }
    const { target, internalFormat, format, type } = texture;
    const rows = Math.ceil(STRIP_PIXELS / width);
    gl.texImage2D(target, 0, internalFormat, width, height, 0, format, type, null);
    for (let top = 0; top < height; top += rows) {
      gl.pixelStorei(gl.UNPACK_SKIP_ROWS, top);
      gl.texSubImage2D(target, 0, 0, top, width, Math.min(rows, height - top), format, type, resource);
    }
    gl.pixelStorei(gl.UNPACK_SKIP_ROWS, 0);
    texture.width = width;
    texture.height = height;
  },
};

/** Call before the renderer is created. Other browsers may convert the whole image for every strip, so they don't use it. */
export function uploadInStripsOnChromium(): void {
  if (typeof ImageBitmap === 'undefined' || !/Chrome\//.test(globalThis.navigator?.userAgent)) return;
  extensions.add({
    ...stripUploader,
    extension: { type: ExtensionType.TextureUploaderWebGL, name: 'image' },
  });
}
