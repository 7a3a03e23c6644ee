import { computed, inject, onUnmounted, provide, reactive, ref, shallowRef, watch, type InjectionKey } from 'vue'
import { uploadFiles, type UploadOptions } from '@/composables/upload'
import { releaseFile, type PickedFile } from '@/platform/media'

/** A file on its way to the storage; the phone's own copy is drawn meanwhile. */
interface Sending {
  path: string
  share: number
  /** The address whose place it will take. */
  replaces?: string
}

/** By uploader: whether what it is sending arrives. */
const UNDER_WAY: InjectionKey<Set<Promise<boolean>>> = Symbol('uploads under way')

/**
 * For a form with uploaders in it: waits for what they are sending. False when something of that got lost, or the form
 * was closed, which would go out without it.
 */
export function useUploads() {
  const underWay = new Set<Promise<boolean>>()
  provide(UNDER_WAY, underWay)
  let isClosed = false
  onUnmounted(() => (isClosed = true))
  return async () => (await Promise.all(underWay)).every(Boolean) && !isClosed
}

export function useSending() {
  const sending = ref<Sending[]>([])
  const underWay = inject(UNDER_WAY, undefined)

  function send(files: PickedFile[], options: UploadOptions, replaces?: string) {
    const sent = upload(files, options, replaces)
    const arrives = sent.then(({ length }) => length > 0).finally(() => underWay?.delete(arrives))
    underWay?.add(arrives)
    return sent
  }

  async function upload(files: PickedFile[], options: UploadOptions, replaces?: string) {
    const own = files.map(({ path }) => reactive<Sending>({ path, share: 0, replaces }))
    sending.value.push(...own)
    const onProgress = (share: number, place: number) => {
      own[place]!.share = share
    }
    const addresses = await uploadFiles(
      files.map(({ file }) => file),
      { ...options, onProgress },
    )
    sending.value = sending.value.filter((entry) => !own.includes(entry))
    files.forEach(releaseFile)
    return addresses
  }

  return { sending, send }
}

/** What the parent has. A change shows at once, as the parent hands it down only later, or keeps none itself. */
export function useGiven<Value>(given: () => Value) {
  const own = shallowRef(given())
  watch(given, (value) => (own.value = value))
  return own
}

/** The pictures that an uploader holds and those on their way. Each change makes a new list and reports it. */
export function usePictures(pics: () => string[], count: () => number, changed: (pictures: string[]) => void) {
  const images = useGiven(pics)
  const { sending, send } = useSending()
  const added = computed(() => sending.value.filter(({ replaces }) => replaces === undefined))
  /** How many more may be added. */
  const room = computed(() => Math.max(0, count() - images.value.length - added.value.length))

  function change(list: string[]) {
    images.value = list
    changed(list)
  }

  /** Takes stored pictures into the list; one that replaces a picture deleted meanwhile is dropped. */
  function put(addresses: string[], replaces?: string) {
    if (!addresses.length) return
    if (replaces === undefined) return change([...images.value, ...addresses])
    const place = images.value.indexOf(replaces)
    if (place >= 0) change(images.value.map((image, at) => (at === place ? addresses[0]! : image)))
  }

  async function store(files: PickedFile[], options: UploadOptions, replaces?: string) {
    if (files.length) put(await send(files, options, replaces), replaces)
  }

  const delImage = (place: number) => change(images.value.filter((_, at) => at !== place))
  const sendingInPlaceOf = (image: string) => sending.value.find(({ replaces }) => replaces === image)

  return { images, added, room, put, store, delImage, sendingInPlaceOf }
}

export type PictureList = ReturnType<typeof usePictures>
