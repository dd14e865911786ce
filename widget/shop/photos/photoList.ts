/** The photos of one form: picked, prepared, uploaded. Each is known by its identity, never by its place. */

import { computed, signal } from "@preact/signals";
import { app } from "../../script/app";
import { latest } from "../../script/backend/requests";
import { permitted } from "../../script/host";
import type { PhotoPolicy, PhotoTexts } from "./policies";
import { type PreparedPhoto, prepareSelection, prepareShot } from "./prepare";
import { uploadPhoto } from "./uploadPhoto";

const most = 3;

/** The host's answer names no request, so it also answers earlier ones that were left open, of any list on the page. */
const newestRequest = latest();

export interface ListedPhoto extends PreparedPhoto {
  /** Where the back end keeps it; absent until it is uploaded. */
  address?: string;
  /** It came with the record. */
  earlier?: true;
  /** It can no longer be removed. */
  final?: true;
}

interface PhotoListOptions {
  policy: PhotoPolicy;
  t: PhotoTexts;
  /** Addresses of the proofs that the record has already; they count towards the three. */
  kept?: string[];
  /** Another list of the screen is at work, and this one takes nothing meanwhile. */
  othersBusy?: () => boolean;
}

export class PhotoList {
  readonly photos = signal<ListedPhoto[]>([]);
  /** Pictures are being prepared or sent. */
  readonly busy = signal(false);
  /** Every photo has reached the back end: the form may be sent. */
  readonly ready = computed(() => !this.busy.value && this.photos.value.every(({ address }) => address));
  /** Addresses of the new photos in the order of their arrival, and of the earlier ones that are left. */
  readonly paths = computed(() => this.addresses((photo) => !photo.earlier));
  readonly keptPaths = computed(() => this.addresses((photo) => photo.earlier));

  readonly policy: PhotoPolicy;
  readonly t: PhotoTexts;
  private picking = false;
  private discarded = false;

  constructor(private readonly options: PhotoListOptions) {
    this.policy = options.policy;
    this.t = options.t;
    this.photos.value = (options.kept ?? []).map((src) => ({ src, file: src, address: src, earlier: true }));
  }

  /** Whether another photo can be taken now; if not, a toast says why. */
  mayAdd(): boolean {
    const busy = this.busy.value || this.options.othersBusy?.();
    if (busy) this.say(this.t.uploading);
    else if (this.free() <= 0) this.say(this.t.upload_photo_limit_msg);
    return !busy && this.free() > 0;
  }

  async addFromAlbum(): Promise<void> {
    if (this.policy.asksHost && !(await newestRequest(permitted("album")))) return;
    const picked = await this.pick(() => app.pickPhotos(this.free()));
    if (picked?.length) await this.take(() => prepareSelection(picked, this.policy, this.t));
  }

  /** False when the customer left the camera without a photo. */
  async addFromCamera(): Promise<boolean> {
    const shot = await this.pick(() => app.takePhoto());
    if (shot) await this.take(() => prepareShot(shot, this.policy, this.t));
    return Boolean(shot);
  }

  remove({ src }: ListedPhoto): void {
    this.photos.value = this.photos.value.filter((photo) => photo.src !== src || photo.final);
  }

  /** Sends the pending photos one after another; a failed one ends the run and waits for the next. */
  async upload(): Promise<void> {
    if (this.busy.value) return this.say(this.t.uploading);
    this.busy.value = true;
    this.photos.value = this.photos.value.map((photo) => (photo.earlier ? { ...photo, final: true } : photo));
    const [waiting, uploaded] = [this.pending().length, this.paths.value.length];
    let next = this.pending()[0];
    while (next && (await this.send(next))) next = this.pending()[0];
    this.busy.value = false;
    const allRemoved = waiting > 0 && this.paths.value.length === uploaded;
    if (next) this.say(this.t.upload_fail);
    else if (!allRemoved) this.say(this.t.upload_complete);
  }

  /** Its form is gone: nothing more is sent, and what is still on its way says nothing. */
  discard(): void {
    this.discarded = true;
    this.photos.value = [];
  }

  private addresses(which: (photo: ListedPhoto) => unknown): string[] {
    return this.photos.value.filter(which).flatMap(({ address }) => address ?? []);
  }

  private free = () => most - this.photos.value.length;
  private pending = () => this.photos.value.filter(({ address }) => !address);

  private say(text: string): void {
    if (!this.discarded) app.toast(text, { place: "bottom" });
  }

  /** One picker at a time, however many taps came before the host's answer. */
  private async pick<T>(open: () => Promise<T>): Promise<T | undefined> {
    if (this.picking) return undefined;
    this.picking = true;
    const picked = await open().catch(() => undefined);
    this.picking = false;
    return picked;
  }

  private async take(prepare: () => Promise<PreparedPhoto[]>): Promise<void> {
    this.busy.value = true;
    const added = (await prepare()).slice(0, this.discarded ? 0 : this.free());
    this.photos.value = [...this.photos.value, ...added];
    if (this.policy.upload === "at once") await Promise.all(added.map((photo) => this.sendOrDrop(photo)));
    this.busy.value = false;
  }

  private async sendOrDrop(photo: ListedPhoto): Promise<void> {
    if (await this.send(photo)) return;
    this.remove(photo);
    this.say(this.t.upload_fail);
  }

  /** An uploaded photo stands behind those uploaded before it. One that was removed meanwhile troubles nobody. */
  private async send(photo: ListedPhoto): Promise<boolean> {
    const address = await uploadPhoto(photo.file);
    if (!this.photos.value.includes(photo)) return true;
    if (!address) return false;
    this.photos.value = [
      ...this.photos.value.filter((other) => other.address),
      { ...photo, address, ...(this.policy.upload === "by button" && { final: true }) },
      ...this.pending().filter((other) => other !== photo),
    ];
    return true;
  }
}
