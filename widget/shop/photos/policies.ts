/** How the screens that take photos differ. */
export interface PhotoPolicy {
  /** The camera is offered beside the album. */
  camera: boolean;
  /** On Android the host is asked before the album opens. */
  asksHost: boolean;
  /** Of a large picture from the album, once compressed. */
  quality: number;
  /** Everybody sees the photos. Small ones are written anew too, for a file can say where it was taken. */
  published?: true;
  /** "at once": side by side, a failed one drops out. "by button": one after another, and then they stay for good. */
  upload: "at once" | "by button";
  /** A large photo of the camera is shown compressed and sent as it was taken. */
  sendsOriginal?: true;
}

export const reviewPhotos: PhotoPolicy = {
  camera: false,
  asksHost: true,
  quality: 0.5,
  published: true,
  upload: "at once",
};
export const applicationPhotos: PhotoPolicy = { camera: false, asksHost: true, quality: 0.8, upload: "by button" };
export const returnRecordPhotos: PhotoPolicy = { camera: true, asksHost: false, quality: 0.5, upload: "by button" };
export const refundRecordPhotos: PhotoPolicy = { ...returnRecordPhotos, sendsOriginal: true };

export interface PhotoTexts {
  uploading: string;
  upload_photo_limit_msg: string;
  photo_size_msg: string;
  /** Of a selection, where the group has a text of its own for that. */
  photos_size_msg?: string;
  get_pic_fail: string;
  zip_pic_fail: string;
  upload_picture: string;
  upload_complete: string;
  upload_fail: string;
  take_photo: string;
  phone_album: string;
  cancel: string;
}
