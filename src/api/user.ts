/*
 * Reads and changes the signed-in user's account and reports facts about the device. User and
 * configuration go through readers, while the changes return the server's bare answer, so a caller
 * who needs the new state calls user again.
 */
import { get, type Id, post } from '@/services/request'
import { taking } from './readers/fill'
import { readConfig, readUser } from './readers/user'
import type { GlobalConfig } from './records/home'
import type { ProfileChange, User } from './records/user'

/**
 * The cast fixes the reader's type to a whole User on both sides, as taking has to fit the type of
 * the get before it.
 */
export const user = () => get<User>('/api/user').then(taking(readUser as (record: User) => User))
export const getUserInfo = user
export const updataUserInfo = (data: ProfileChange) => post('/api/user/change/info', data)
/**
 * Saves although it is a GET, so it must not be repeated or fetched ahead like a mere reading.
 */
export const savehobby = (data: { cate_ids: string | number[] }) => get('/api/user/savehobby', data)
export const userLogout = () => post('/api/user/cancel')
export const userFeedback = (data: { content: string; images: string[] }) => post('/api/user/feedback', data)
/** A GET that signs the user in to the web back office whose code was scanned. */
export const loginMeradmin = (data: { key: string }) => get('/api/user/v2/login_meradmin', data)

// What the app tells the server about itself
export const permissionConfig = (data: { type: string }) =>
  get<GlobalConfig>('/api/article/is_show_config', data).then(taking(readConfig))
export const bindCid = (data: { deviceId: string; device_type: string }) => post('/api/user/bindcid', data)
/**
 * The uid may be an empty text instead of a number, so test it before use.
 */
export const getUserUid = (data: Record<'osName' | 'osVersion' | 'deviceName' | 'ua', string>) =>
  get<{ uid: number | '' }>('/api/article/get_user_uid', data)
export const bindUserSpread = (data: { spread_spid: Id }) => post('/api/user/spread', data)
